using System.Text;

namespace Tarnwel;

// A snapshot of the world: a head line, and those of its sections that have changed since they were last written.
public static partial class GameTrace
{
    /// <summary>Real seconds after which the head line is written even though nothing has changed.</summary>
    const float HEARTBEAT = 30;

    /// <summary>Characters that a section has room for. Builders are kept, so that a snapshot makes no garbage.</summary>
    const int ROOM = 4096;

    [Lasting(Because.SCRATCH)] static readonly StringBuilder sb = new(ROOM);
    [Party] static readonly Dictionary<string, StringBuilder> last = [];
    [Party] static readonly List<StringBuilder> fresh = [];
    [Party] static double headAt = -999;

    static void Snap()
    {
        if (World.I.Alive() is not { } w) return;
        fresh.Clear();
        sb.Clear();
        if (TitanWreckPart.All.Count > 0) PutWreck();
        Who(sb.Append("снимок луч: цель="), w.BeamCandidate);
        Put("beam");
        sb.Append($"снимок роботы ({w.Robots.Count}):");
        PutEach("robots", w.Robots, robot => robot.Trace(sb));
        if (Warlord.All.Count > 0)
        {
            sb.Append("снимок воевода:");
            PutEach("warlord", Warlord.All, warlord => sb.Append(warlord.TraceState));
        }
        sb.Append($"снимок твари ({w.Enemies.Count}):");
        PutEach("enemies", w.Enemies,
            e => sb.Append($"{e.GetType().Name} x={R(e.X)} hp={e.Hp:0.#} {e.State} {(e.Side < 0 ? "слева" : "справа")}"));
        sb.Append("снимок стены:");
        PutEach("walls", w.Walls,
            wall => sb.Append($"{R(wall.X)} ур{wall.Level} hp={wall.Hp:0.#}{(wall.Pending ? " стройка" : "")}"));

        if (fresh.Count == 0 && Time.RealNow - headAt < HEARTBEAT) return;
        headAt = Time.RealNow;
        RunLog.Line(Head(w));
        foreach (var line in fresh) RunLog.Line(line);
    }

    static StringBuilder Head(World w)
    {
        sb.Append($"снимок · сол {w.Day} {(w.IsNight ? "ночь" : "день")} t={w.CycleT:0.00} · ход ×{Time.Scale:0.##}");
        if (w.Protagonist.Alive() is { } hero)
            sb.Append($" · герой x={R(hero.X)} vx={R(hero.Vx)} энергия={hero.Energy:0.##}{(hero.IsWhole ? "" : " развалины")}");
        if (TitanField.I.Alive() is { } titan)
            sb.Append($" · Титан x={R(titan.TitanX)} прочность={titan.Hp:0.#} {(titan.Pilot ? "пилот" : "пустой")}");
        if (TitanShaft.I.Alive() is { } shaft)
        {
            sb.Append($" · шахта x={R(shaft.X)} {shaft.State} внутри={shaft.PartsIn} ремонт={shaft.RepairT:0.#}");
            sb.Append($"{(shaft.Accepts ? " принимает" : "")} код={(TitanKey.Found ? "найден" : "нет")}");
        }
        return sb;
    }

    static void Who(StringBuilder text, Entity e)
    {
        if (e.Lives()) text.Append($"{e.Object.Name}@{R(e.X)}");
        else text.Append("нет");
    }

    static void PutWreck()
    {
        sb.Append("снимок обломки:");
        PutEach("wreck", TitanWreckPart.All, part =>
        {
            sb.Append($"{part.Object.Name} x={R(part.X)} vx={R(part.Vx)}");
            sb.Append(part.Ordered ? " оплачен" : "").Append(part.Falling ? " падает" : "").Append(part.Stuck ? " врос" : "");
            if (part.Hauler.Alive() is { } hauler) sb.Append($" тянет#{(ushort)hauler.Object.Id}");
            else if (Robot.HolderOf(Robot.Claim.Haul, part).Alive() is { } coming) sb.Append($" идёт#{(ushort)coming.Object.Id}");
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

    /// <summary>Ends the section that is being built.</summary>
    static void Put(string kind)
    {
        if (!last.TryGetValue(kind, out var was)) last[kind] = was = new(ROOM);
        if (!sb.Equals(was)) fresh.Add(was.Clear().Append(sb));
        sb.Clear();
    }
}
