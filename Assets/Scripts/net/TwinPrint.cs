using System.Collections;
using System.Text;
using static System.FormattableString;

namespace Tarnwel;

/// <summary>Writes the lines by which two runs on one machine are compared, and a file with everything.</summary>
static class TwinPrint
{
    /// <summary>Returns a line with a hash of the whole party and one for each section of its record.</summary>
    /// <param name="dumpPath">A file that also gets the sections in full; null or empty for none.</param>
    public static string Of(World w, int tick, string dumpPath)
    {
        var sections = PartySection.Of(w);
        var dump = string.IsNullOrEmpty(dumpPath) ? null : w.Object.GetOrAdd<TwinDump>().Open(dumpPath);
        var line = new StringBuilder();
        uint all = Lockstep.FNV_BASIS;
        for (int i = 0; i < sections.Count; i++)
        {
            var section = sections[i];
            uint hash = Lockstep.Fnv(section.Text);
            all = Lockstep.FnvStep(all, hash);
            line.Append($" {section.Name}={hash:x8}");
            if (dump == null) continue;
            if (i == sections.Count - 1) DumpMoment(w, dump, tick);
            Dump(dump, tick, section);
        }
        dump?.Flush();
        return $"такт={tick} всё={all:x8} |{line}";
    }

    static void Dump(TextWriter dump, int tick, PartySection section)
    {
        if (section.Value is not IList list)
        {
            dump.WriteLine($"{tick} {section.Name} {section.Text}");
            return;
        }
        for (int i = 0; i < list.Count; i++) dump.WriteLine($"{tick} {section.Name}[{i}] {PartySection.TextOf(list[i])}");
    }

    /// <summary>
    /// Writes clocks, input and aims: no save holds them, but two worlds begin to differ there. These lines come before the
    /// last section, which is the second player's walker.
    /// </summary>
    static void DumpMoment(World w, TextWriter dump, int tick)
    {
        var hero = w.hero;
        dump.WriteLine(Invariant($"{tick} ~часы {Time.Now}"));
        dump.WriteLine($"{tick} ~ввод {FedLine(GameInput.First)} | {FedLine(GameInput.Second)}");
        if (!hero.Lives()) return;
        dump.WriteLine(Invariant($"{tick} ~герой vx={hero.Vx} буст={hero.Boosting} запас={hero.BoostLeft} x={hero.X}"));
        var from = World.BeamFrom(hero);
        dump.WriteLine(Invariant($"{tick} ~луч цель={Who(hero.BeamTarget)} кандидат={Who(w.BeamCandidate)}") +
            Invariant($" держит={Who(hero.Candidate)} захват={Who(hero.BeamLock)} от={from.X},{from.Y}") +
            Invariant($" рюкзак={hero.PackShown} тайник={Secrets.Chosen(seat: 0) != null}"));
    }

    static string FedLine(GameInput.Controls input) =>
        input.Fed is { } f ? Invariant($"{f.Held},{f.Pressed},{f.Firm},{f.Axis},{(f.Boost ? 1 : 0)}") : "-";

    static string Who(Entity e) => e.Lives() ? Invariant($"{e.GetType().Name}@{e.X:0.##}") : "-";
}
