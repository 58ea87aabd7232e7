/*
 * Checks what a scene load keeps and in which order the end of a run is told. Each test makes its
 * own Stage, as it needs its own builder and must hook its event before the run begins.
 */
namespace Tarnwel.Engine.Tests;

public sealed class ScenesTests
{
    [Fact]
    public void AReloadKeepsOnlyWhatWasToldToStay()
    {
        int built = 0, loaded = 0;
        void Count() => loaded++;
        Scenes.Loaded += Count;
        using var stage = new Stage(() => Probe.On(new SceneObject("s" + ++built)));
        var parent = new SceneObject("p") { Position = new(100, 50) };
        var kept = Probe.On(new SceneObject("k", parent) { LocalPosition = new(1, 2) });
        // Keep takes k out of p, which goes with the old scene, while k holds its place at (101,
        // 52).
        kept.Object.Keep();
        kept.StartRoutine(kept.Steps(null, null, null));
        stage.Frames();
        Probe.Take();

        // Asked for by a callback in the middle of a frame, which goes on to its end in the old scene.
        kept.Do["Frame"] = Scenes.Reload;
        stage.Frames();
        // The kept probe hears neither Hide nor Gone, and its routine goes on.
        Assert.Equal("s1Frame kFrame k2 s1Late kLate s1Hide s1Gone s2Show", Probe.Take());
        Assert.Equal(["k", "s2"], Scenes.Roots.Select(r => r.Name));
        Assert.Equal(new(101, 52), kept.Object.Position);
        Assert.False(parent.Lives());
        Assert.Equal(0, Time.SinceSceneLoad);

        // The callback still asks in each of these frames, which brings s3 and s4.
        stage.Frames(2);
        kept.Do.Clear();
        kept.Object.Kept = false;
        Scenes.Reload();
        stage.Frames();
        Assert.Equal(["s5"], Scenes.Roots.Select(r => r.Name));
        // The first load counts as well, since Count was hooked up before the Stage.
        Assert.Equal((5, 5), (built, loaded));
        Assert.Throws<ArgumentOutOfRangeException>(() => Scenes.Load(7));
        Scenes.Loaded -= Count;
    }

    [Fact]
    public void TheEndIsToldWhileThingsStillStand()
    {
        Probe.Take();
        void Told() => Probe.Told.Add("quitting");
        App.Quitting += Told;
        // Keep saves an object from a load, but not from the end of the run.
        using (var stage = new Stage(() => new SceneObject("a").Add<Last>().Object.Keep())) App.Quit(code: 3);
        App.Quitting -= Told;
        Assert.Equal("aShow aQuit quitting aHide aGone", Probe.Take());
        Assert.Empty(Scenes.Roots);
    }

    sealed class Last : Probe
    {
        protected internal override void OnQuit() => Tell("Quit");
    }
}
