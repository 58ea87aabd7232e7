using System.Text;

namespace Tarnwel;

// Takes a snapshot of the world: a head line, and those of its sections that have changed since they were last written.
public static partial class GameTrace
{
    /// <summary>Real seconds after which the head line is written even though nothing has changed.</summary>
    const float HEARTBEAT = 30;

    /// <summary>Characters reserved for a section. The builders are used again, so that a snapshot makes no garbage.</summary>
    const int ROOM = 4096;

    [Lasting(Because.SCRATCH)] static readonly StringBuilder sb = new(ROOM);

    /// <summary>Each section as it was last written, by its kind.</summary>
    [Party] static readonly Dictionary<string, StringBuilder> last = [];

    /// <summary>Sections of this snapshot that have changed.</summary>
    [Party] static readonly List<StringBuilder> fresh = [];

    /// <summary>Real time at which the head line was last written.</summary>
    [Party] static double headAt = -999;

    static void Snap()
    {
        if (World.I.Alive() is not { } w) return;
        fresh.Clear();
        sb.Clear();
        if (TitanWreckPart.All.Count > 0) PutWreck();
        Who(sb.Append("снимок луч: цель="), w.BeamCandidate);
        Put("beam");
        sb.Whole("снимок роботы (", w.Robots.Count).Append("):");
        PutEach("robots", w.Robots, robot => robot.Trace(sb));
        if (Warlord.All.Count > 0)
        {
            sb.Append("снимок воевода:");
            PutEach("warlord", Warlord.All, warlord => sb.Append(warlord.TraceState));
        }
        sb.Whole("снимок твари (", w.Enemies.Count).Append("):");
        PutEach("enemies", w.Enemies, e => sb.Append(e.GetType().Name).Whole(" x=", e.X).Number(" hp=", e.Hp)
            .Append(' ').Append(Enum.GetName(e.State)).Append(e.Side < 0 ? " слева" : " справа"));
        sb.Append("снимок стены:");
        PutEach("walls", w.Walls,
            wall => sb.Append(R(wall.X)).Whole(" ур", wall.Level).Number(" hp=", wall.Hp).If(wall.Pending, " стройка"));

        if (fresh.Count == 0 && Time.RealNow - headAt < HEARTBEAT) return;
        headAt = Time.RealNow;
        RunLog.Line(Head(w));
        foreach (var line in fresh) RunLog.Line(line);
    }

    static StringBuilder Head(World w)
    {
        sb.Whole("снимок · сол ", w.Day).Append(w.IsNight ? " ночь" : " день").Number(" t=", w.CycleT, "0.00")
            .Number(" · ход ×", Time.Scale, "0.##");
        if (w.Protagonist.Alive() is { } hero)
            sb.Whole(" · герой x=", hero.X).Whole(" vx=", hero.Vx).Number(" энергия=", hero.Energy, "0.##")
                .If(!hero.IsWhole, " развалины");
        if (TitanField.I.Alive() is { } titan)
            sb.Whole(" · Титан x=", titan.TitanX).Number(" прочность=", titan.Hp).Append(titan.Pilot ? " пилот" : " пустой");
        if (TitanShaft.I.Alive() is { } shaft)
            sb.Whole(" · шахта x=", shaft.X).Append(' ').Append(Enum.GetName(shaft.State)).Whole(" внутри=", shaft.PartsIn)
                .Number(" ремонт=", shaft.RepairT).If(shaft.Accepts, " принимает")
                .Append(TitanKey.Found ? " код=найден" : " код=нет");
        return sb;
    }

    static StringBuilder Who(StringBuilder text, Entity e) =>
        e.Lives() ? text.Append(e.Object.Name).Whole("@", e.X) : text.Append("нет");

    static void PutWreck()
    {
        sb.Append("снимок обломки:");
        PutEach("wreck", TitanWreckPart.All, part =>
        {
            sb.Append(part.Object.Name).Whole(" x=", part.X).Whole(" vx=", part.Vx)
                .If(part.Ordered, " оплачен").If(part.Falling, " падает").If(part.Stuck, " врос");
            // Ids are cut to the numbers that the robots' section shows.
            if (part.Hauler.Alive() is { } hauler) sb.Whole(" тянет#", (ushort)hauler.Object.Id);
            else if (Robot.HolderOf(Robot.Claim.Haul, part).Alive() is { } coming) sb.Whole(" идёт#", (ushort)coming.Object.Id);
        });
    }

    static void PutEach<T>(string kind, List<T> things, Action<T> tell) where T : Entity
    {
        foreach (var thing in things)
        {
            if (!thing.Lives()) continue;
            sb.Append(" | ");
            tell(thing);
        }
        Put(kind);
    }

    /// <summary>Ends the section that is being built, and keeps it for writing if it has changed.</summary>
    static void Put(string kind)
    {
        if (!last.TryGetValue(kind, out var was)) last[kind] = was = new(ROOM);
        if (!sb.Equals(was)) fresh.Add(was.Clear().Append(sb));
        sb.Clear();
    }
}
