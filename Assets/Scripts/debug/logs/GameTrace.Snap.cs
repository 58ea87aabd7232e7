using System.Text;

namespace Tarnwel;

// A snapshot of the world: a head line, and those of its sections that have changed since they were last written.
public static partial class GameTrace
{
    /// <summary>Real seconds after which the head line is written even though nothing has changed.</summary>
    const float HEARTBEAT = 30;

    [Lasting(Because.SCRATCH)] static readonly StringBuilder sb = new(4096);
    [Party] static readonly Dictionary<string, string> last = [];
    [Party] static readonly List<string> fresh = [];
    [Party] static double headAt = -999;

    static void Snap()
    {
        if (World.I.Alive() is not { } w) return;
        fresh.Clear();
        sb.Clear();
        if (TitanWreckPart.All.Count > 0) PutWreck();
        sb.Append("снимок луч: цель=").Append(Who(w.BeamCandidate));
        Put("beam");
        sb.Append($"снимок роботы ({w.Robots.Count}):");
        PutEach("robots", w.Robots, robot => sb.Append(robot.TraceState));
        if (Warlord.All.Count > 0)
        {
            sb.Append("снимок воевода:");
            PutEach("warlord", Warlord.All, warlord => sb.Append(warlord.TraceState));
        }
        sb.Append($"снимок твари ({w.Enemies.Count}):");
        PutEach("enemies", w.Enemies,
            e => sb.Append($"{e.GetType().Name} x={R(e.X)} hp={e.Hp:0.#} {e.State} {(e.Side < 0 ? "слева" : "справа")}"));
        sb.Append("снимок стены:");
        PutEach("walls", w.Walls, wall => sb.Append($"{R(wall.X)} ур{wall.Level} hp={wall.Hp:0.#}{(wall.Pending ? " стройка" : "")}"));

        if (fresh.Count == 0 && Time.RealNow - headAt < HEARTBEAT) return;
        headAt = Time.RealNow;
        RunLog.Line(Head(w));
        foreach (string line in fresh) RunLog.Line(line);
    }

    static string Head(World w)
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
        return sb.ToString();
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
        if (!last.TryGetValue(kind, out string was) || !sb.Equals(was.AsSpan())) fresh.Add(last[kind] = sb.ToString());
        sb.Clear();
    }
}
