using static System.FormattableString;

namespace Tarnwel;

// A card for each kind that the panel sends out. It remembers the parts that were last chosen for it.
public sealed partial class Polygon
{
    /// <param name="Number">Number in the bestiary; 0 for the hero and for robots.</param>
    /// <param name="Sheet">Sheet whose first picture the card shows.</param>
    /// <param name="Groups">The parts to choose from, in groups such as bodies and chassis.</param>
    /// <param name="Send">Sends one out, made of the parts with these numbers; null for random parts.</param>
    public sealed record Card(int Number, string Title, string Sheet, List<AssemblyMenu.Step> Groups, Action<int[]> Send)
    {
        /// <summary>Index of the part that is chosen in each group.</summary>
        public int[] Picks { get; } = new int[Groups.Count];
    }

    public List<Card> Crews => field ??= [HeroCard(), .. RobotParts.Heads.Select(CrewCard)];
    public List<Card> Foes => field ??= [.. Bestiary.All.Select(FoeCard)];

    Card HeroCard() => new(0, "Протагонист", WalkerKind.Legs.Sheet.Prefix + "_idle", [], _ => ReleaseHero());

    Card CrewCard(RobotParts.Head head) => new(0, head.Title, head.Sheet,
        [Group("Корпус", head.Bodies), Group("Ходовая", head.Chassis)], picks =>
        {
            var body = picks != null ? head.Bodies[picks[0]] : SharedRandom.Pick(head.Bodies);
            ReleaseUnitAt(new() { Head = head, Body = body }, AnyCrewSpot, chassis: picks?[1] ?? -1);
        });

    static AssemblyMenu.Step Group(string title, IEnumerable<RobotParts.Part> parts) =>
        new(title, [.. parts.Select(static part => new AssemblyMenu.Option(part.Title, AssemblyMenu.First(part.Sheet)))]);

    Card FoeCard(Bestiary.Card kind) => new(kind.Number, kind.Title,
        kind.Alien?.Head ?? kind.Beast.Sheet(kind.Beast.Gears.FirstOrDefault(), kind.Beast.Walk), CreaturePicker.Steps(kind),
        picks => ReleaseAt(kind.Number, AnyFoeSpot, picks));

    /// <summary>Sets up a squad of soldiers with every weapon, a wall, a creature of each kind, and the hero.</summary>
    public void Demo()
    {
        Open();
        if (!IsOpen) return;
        // The hero's and the worker's cards come before the soldier's. A soldier's bodies differ by the weapon.
        var soldier = Crews[2];
        for (int i = 0; i < soldier.Groups[0].Options.Count; i++) soldier.Send([i, i % soldier.Groups[1].Options.Count]);
        while (WallLevel < 2) CycleWall();
        SetMode(Enemy.Drill.Free);
        foreach (var foe in Foes) foe.Send(foe.Picks);
        ReleaseHero();
        Log.Info(Invariant($"Полигон: машин {roster.Robots.Count}, тварей {roster.Enemies.Count}, ") +
            Invariant($"протагонист на площадке {HeroHere} (x {w.hero.Alive()?.X ?? 0})"));
        if (App.Batch) End(passed: HeroHere && roster.Robots.Count > 0 && roster.Enemies.Count >= Foes.Count);
    }
}
