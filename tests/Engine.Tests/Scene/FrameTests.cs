/*
 * Drives whole frames through a Stage and compares the probes' words, the clocks and the
 * allocation count with what a frame should give. xUnit makes a new instance for each test, so the
 * constructor empties the static log that probes share and Dispose ends the run. Some tests also
 * edit the installed loop, either adding steps to its last phase through Add or installing a copy
 * without the script steps.
 */
namespace Tarnwel.Engine.Tests;

/// <summary>A probe's word is its object's name and what happens to it; a number stands for a step of its routine.</summary>
public sealed class FrameTests : IDisposable
{
    readonly Stage stage = new();

    public FrameTests() => Probe.Take();
    public void Dispose() => stage.Dispose();

    [Fact]
    public void AFrameGoesInOrder()
    {
        var b = new SceneObject("b").Add<Early>();
        b.StartRoutine(b.Steps(null, Wait.EndOfFrame));
        // Made after b, yet first in each pass, since EarlyProbe has the run order -5.
        new SceneObject("a").Add<EarlyProbe>();
        // The discard waits for the end of the late pass but not of the frame: bHide and bGone
        // stand before draw. So b's wait for the end of the frame never ends, and no b2 is told.
        b.Do["Late"] = () => b.Object.Discard();
        b.Do["Gone"] = () => Assert.Equal(1, Time.Frame);
        Add(typeof(RenderStep), () => Probe.Told.Add("draw"), last: false);
        Add(typeof(FrameTests), () => Probe.Told.Add("last"), last: true);
        Probe.Take();

        stage.Frames(2);
        const string FIRST = "aBegin bBegin bEarly aFrame bFrame b1 aLate bLate bHide bGone draw last";
        Assert.Equal(FIRST + " aFrame aLate draw last", Probe.Take());
    }

    [Fact]
    public void AFrameWithoutScriptsStillDestroysAndHoldsTheScriptsBack()
    {
        var full = FrameLoop.Current;
        Type[] scripts = [typeof(ScriptTick), typeof(ScriptLate), typeof(ScriptEarly), typeof(ScriptBegin),
            typeof(RoutinesAfterTick), typeof(RoutinesAfterLate), typeof(RoutinesAfterEarly)];
        LoopPhase[] bare = [.. full.Select(p => new LoopPhase(p.Name, [.. p.Steps.Where(s => !scripts.Contains(s.Kind))]))];
        // As many steps must have gone as there are kinds listed, or some script step would still
        // run in the bare loop.
        Assert.Equal(scripts.Length, full.Sum(p => p.Steps.Length) - bare.Sum(p => p.Steps.Length));

        var old = Probe.On(new SceneObject("a"));
        // With steps of 1/60 s, 1.5/60 is not over after the first frame but is after the second,
        // which therefore tells a1.
        old.StartRoutine(old.Steps(Wait.Seconds(1.5f / 60), null));
        stage.Frames();
        Probe.Take();

        // The swap comes from inside a frame, which goes on as it began.
        old.Do["Frame"] = () => FrameLoop.Install(bare);
        stage.Frames();
        // Otherwise a's next Frame, under the full loop, would install the bare one again.
        old.Do.Clear();
        Assert.Equal("aFrame a1 aLate", Probe.Take());

        Probe.On(new SceneObject("b"));
        var doomed = Probe.On(new SceneObject("c"));
        doomed.Object.Discard();
        stage.Frames(5);
        Assert.Equal("bShow cShow cHide cGone", Probe.Take());
        // Frames without scripts count too: 1 + 1 + 5.
        Assert.Equal(7, Time.Frame);

        FrameLoop.Install(full);
        stage.Frames();
        // b begins only now, and a's routine, whose null wait was held back for five frames, goes
        // on.
        Assert.Equal("bBegin aFrame bFrame a2 aLate bLate", Probe.Take());
    }

    [Fact]
    public void TheClocksFollowTheScaleAndAForcedStep()
    {
        stage.Frames();
        Assert.Equal(1 / 60f, Time.Delta);
        Time.ForcedDelta = 0.3f;
        Time.Scale = 2;
        stage.Frames();
        Assert.Equal((0.3f, 0.6f), (Time.RealDelta, Time.Delta));
        Assert.Equal(1 / 60f + 0.6, Time.Now, 6);

        // A new scale counts at once for what is read, but the clock doesn't jump within the frame.
        Time.Scale = 0;
        Assert.Equal(0, Time.Delta);
        Assert.Equal(1 / 60f + 0.6, Time.Now, 6);
        stage.Frames();
        Assert.Equal(1 / 60f + 0.6, Time.Now, 6);
        // The real clock ignores the scale: 1/60 + 0.3 + 0.3, which happens to equal the scaled
        // 1/60 + 0.6 + 0.
        Assert.Equal(1 / 60f + 0.6, Time.RealNow, 6);
    }

    [Fact]
    public void AProgramThatStoodStillGoesOnWithAShortStep()
    {
        stage.Frames();
        App.Batch = false;
        Thread.Sleep(600);
        stage.Frames();
        // The pause of 0.6 s is cut to a step of 0.5 s.
        Assert.Equal((0.5f, 0.5f), (Time.RealDelta, Time.Delta));
    }

    [Fact]
    public void ASteadyFrameAllocatesNothing()
    {
        for (int i = 0; i < 100; i++)
        {
            // An odd one hangs below the root made just before it, which gives 50 pairs of parent
            // and child.
            var mover = new SceneObject("m", i % 2 == 0 ? null : Scenes.Roots[^1]).Add<Mover>();
            mover.StartRoutine(mover.Forever());
        }
        // Lets lists grow and code compile before the count starts.
        stage.Frames(100);
        long before = GC.GetAllocatedBytesForCurrentThread();
        stage.Frames(6000);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>Puts a step into the frame's last phase: at its end, or before the step of this kind.</summary>
    static void Add(Type kind, Action run, bool last)
    {
        var loop = FrameLoop.Current;
        var steps = loop[^1].Steps;
        // For a kind that isn't there FindIndex gives -1, and the range below throws.
        int at = last ? steps.Length : Array.FindIndex(steps, s => s.Kind == kind);
        loop[^1] = new(loop[^1].Name, [.. steps[..at], new(kind, run), .. steps[at..]]);
        FrameLoop.Install(loop);
    }

    sealed class Early : Probe
    {
        protected internal override void OnEarly() => Tell("Early");
    }

    sealed class Mover : Component
    {
        protected internal override void OnFrame()
        {
            Object.Position += new Vector2(1, 0);
            // Switching off and on takes the mover out of the passes and back, so that path is
            // measured as well.
            Object.Active = false;
            Object.Active = true;
            foreach (var child in Object.Children) child.Layer = Time.Frame & 7;
        }

        protected internal override void OnLate() => Object.Angle = Object.Position.X;

        public System.Collections.IEnumerator Forever()
        {
            while (true) yield return null;
        }
    }
}
