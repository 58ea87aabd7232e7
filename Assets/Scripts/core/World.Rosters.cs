namespace Tarnwel;

// Lists of what is in the world, by kind, in the order of appearance. Some entries may be destroyed already.
public partial class World
{
    public sealed class Roster
    {
        public readonly List<Robot> Robots = [];
        public readonly List<Enemy> Enemies = [];
        public readonly List<Wall> Walls = [];
        public readonly List<Annex> Annexes = [];
        public readonly List<Wreck> Wrecks = [];
        public readonly List<Rock> Rocks = [];
        public readonly List<Turret> Turrets = [];
        public readonly List<TurretOrb> Orbs = [];
        public readonly List<TurretLab> Labs = [];
        public readonly List<OreNode> OreNodes = [];
        public readonly List<Satellite> Satellites = [];
        public readonly List<Cocoon> Cocoons = [];

        /// <summary>Empties the lists, but destroys nothing that was in them.</summary>
        public void Clear()
        {
            Robots.Clear(); Enemies.Clear(); Walls.Clear(); Annexes.Clear(); Wrecks.Clear(); Rocks.Clear();
            Turrets.Clear(); Orbs.Clear(); Labs.Clear(); OreNodes.Clear(); Satellites.Clear(); Cocoons.Clear();
        }
    }

    readonly Roster mainRoster = new();
    Roster standRoster;

    /// <summary>The lists in use: the world's own, or those of an open test stand.</summary>
    public Roster roster => standRoster ?? mainRoster;

    public List<Robot> Robots => roster.Robots;
    public List<Enemy> Enemies => roster.Enemies;
    public List<Wall> Walls => roster.Walls;
    public List<Annex> Annexes => roster.Annexes;
    public List<Wreck> Wrecks => roster.Wrecks;
    public List<Rock> Rocks => roster.Rocks;
    public List<Turret> Turrets => roster.Turrets;
    public List<TurretOrb> Orbs => roster.Orbs;
    public List<TurretLab> Labs => roster.Labs;
    public List<OreNode> OreNodes => roster.OreNodes;
    public List<Satellite> Satellites => roster.Satellites;
    public List<Cocoon> Cocoons => roster.Cocoons;

    /// <summary>Puts a test stand's lists in place of the world's; null brings the world's back.</summary>
    public void UseRoster(Roster things) => standRoster = things;

    public void RemoveRock(Rock rock) => Rocks.Remove(rock);

    /// <summary>
    /// Number of things that still exist on a side, with a distance from the middle of at least "from" and less than "below".
    /// </summary>
    public static int CountIn<T>(List<T> list, int side, float from, float below) where T : Entity
    {
        int count = 0;
        foreach (var thing in list)
            if (thing.Lives() && SideOf(thing.X) == side && Math.Abs(thing.X) >= from && Math.Abs(thing.X) < below) count++;
        return count;
    }

    internal static int SideOf(float x) => Maths.Side(x);
}
