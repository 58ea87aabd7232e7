/*
 * Times opening, rebuilding and closing the sound settings, then a SoundForge without an owner,
 * and reports the figures through Assert.Fail, so a run that reaches its end still counts as
 * failed.
 */
using System.Diagnostics;
using Game.Tests.Input;
using Tarnwel;
namespace Game.Tests.Tools.Sounds;
public class TmpTests
{
    [Fact]
    public void PageCost()
    {
        using var party = new Party("--seed=5", "--settings");
        party.Seconds(2);
        var menu = Scenes.All<SettingsMenu>().First();
        var w = Stopwatch.StartNew();
        menu.OpenSound("hero_walk");
        string s = $"open {w.ElapsedMilliseconds}";
        w.Restart(); party.Frames(1); s += $" first {w.ElapsedMilliseconds}";
        // The frame is timed apart from Rebuild, so work put off until then shows up separately.
        for (int i = 0; i < 3; i++) { w.Restart(); menu.Rebuild(); s += $" rebuild {w.ElapsedMilliseconds}"; w.Restart(); party.Frames(1); s += $" frame {w.ElapsedMilliseconds}"; }
        w.Restart(); party.Frames(60); s += $" 60 frames {w.ElapsedMilliseconds}";
        menu.Close(); party.Frames(30);
        w.Restart(); party.Frames(60); s += $" closed 60 {w.ElapsedMilliseconds}";
        // This counter covers only this thread and doesn't fall when garbage is collected, so the
        // difference is memory allocated, not memory still held.
        var b = GC.GetAllocatedBytesForCurrentThread();
        w.Restart(); var tool = new SoundForge(null, new("x")); s += $" headless {w.ElapsedMilliseconds} kb {(GC.GetAllocatedBytesForCurrentThread()-b)/1024}";
        w.Restart(); tool.Save(); s += $" save {w.ElapsedMilliseconds}";
        w.Restart(); tool.Save(); s += $" save {w.ElapsedMilliseconds}";
        Assert.Fail(s + " objects " + Scenes.All<Graphic>(inactiveToo: true).Count());
    }
}
