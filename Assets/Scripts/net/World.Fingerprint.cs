using System.Collections;
using System.Text;

namespace Tarnwel;

// Two runs on one machine are compared by a line for each hash, and by a file that tells everything.
public partial class World
{
    /// <summary>A line by which two runs can be compared: a hash of everything, and one for each section.</summary>
    public string Fingerprint(int tick)
    {
        var sections = Sections();
        var dump = string.IsNullOrEmpty(twinDumpPath) ? null : Object.Need<TwinDump>().Open(twinDumpPath);
        var line = new StringBuilder();
        uint all = Lockstep.FNV_BASIS;
        for (int i = 0; i < sections.Count; i++)
        {
            var section = sections[i];
            uint hash = Lockstep.Fnv(section.Text);
            all = Lockstep.FnvStep(all, hash);
            line.Append($" {section.Name}={hash:x8}");
            if (dump == null) continue;
            if (i == sections.Count - 1) DumpMoment(dump, tick);
            Dump(dump, tick, section);
        }
        dump?.Flush();
        return $"такт={tick} всё={all:x8} |{line}";
    }

    static void Dump(TextWriter dump, int tick, Section section)
    {
        if (section.Value is not IList list)
        {
            dump.WriteLine($"{tick} {section.Name} {section.Text}");
            return;
        }
        for (int i = 0; i < list.Count; i++) dump.WriteLine($"{tick} {section.Name}[{i}] {TextOf(list[i])}");
    }

    /// <summary>What no save holds, yet is where two worlds begin to part.</summary>
    void DumpMoment(TextWriter dump, int tick)
    {
        dump.WriteLine(Plain($"{tick} ~часы {Time.Now}"));
        dump.WriteLine($"{tick} ~ввод {FedLine(GameInput.First)} | {FedLine(GameInput.Second)}");
        if (!hero.Lives()) return;
        dump.WriteLine(Plain($"{tick} ~герой vx={hero.Vx} буст={hero.Boosting} запас={hero.BoostLeft} x={hero.X}"));
        var from = BeamFrom(hero);
        dump.WriteLine(Plain($"{tick} ~луч цель={Who(hero.BeamTarget)} кандидат={Who(BeamCandidate)}") +
            Plain($" держит={Who(hero.Candidate)} захват={Who(hero.BeamLock)} от={from.X},{from.Y}") +
            Plain($" рюкзак={hero.PackShown} тайник={Secrets.Chosen(0) != null}"));
    }

    static string FedLine(GameInput.Controls input) =>
        input.Fed is { } f ? Plain($"{f.Held},{f.Pressed},{f.Firm},{f.Axis},{(f.Boost ? 1 : 0)}") : "-";

    static string Who(Entity e) => e.Lives() ? Plain($"{e.GetType().Name}@{e.X:0.##}") : "-";
}
