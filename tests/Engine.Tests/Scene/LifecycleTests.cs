/*
 * Checks in which order components are shown, begun, hidden and destroyed, above all when a
 * callback changes the scene while a pass is under way. A probe's Do holds the action for an
 * occasion, and Tell notes the word before it runs the action, so the log shows what each action
 * set off. Adding a component to an active object shows it at once, whereas Begin waits for a
 * frame; that is why many tests empty the log after building their objects. The constructor
 * empties it too, since it is static and outlives a test.
 */
namespace Tarnwel.Engine.Tests;

/// <summary>
/// A probe notes a word when it shows, begins, steps, hides or goes: its object's name and the event. Take returns the new words.
/// </summary>
public sealed class LifecycleTests : IDisposable
{
    readonly Stage stage = new();

    public LifecycleTests() => Probe.Take();
    public void Dispose() => stage.Dispose();

    [Fact]
    public void APassNoticesWhoLeavesAndLetsNewcomersWaitForTheNext()
    {
        var a = Probe.On(new SceneObject("a"));
        var b = Probe.On(new SceneObject("b"));
        var c = Probe.On(new SceneObject("c"));
        var d = Probe.On(new SceneObject("d"));
        stage.Frames();
        Probe.Take();

        // As the first in the pass, a changes everyone behind it. b is destroyed and c disabled,
        // so neither steps. d leaves and returns, which costs it this pass but not the late one. e
        // is shown at once and begins before the late pass, but has its first Frame in the next
        // frame.
        a.Do["Frame"] = () =>
        {
            b.Object.DiscardNow();
            c.Enabled = false;
            d.Object.Active = false;
            d.Object.Active = true;
            Probe.On(new SceneObject("e"));
        };
        stage.Frames();
        Assert.Equal("aFrame bHide bGone cHide dHide dShow eShow eBegin aLate dLate eLate", Probe.Take());
        Assert.False(b.Lives() || b.Object.Lives());

        // Back in the order of creation, though it came back last.
        a.Do.Clear();
        // Coming back brings another Show but no second Begin.
        c.Enabled = true;
        stage.Frames();
        Assert.Equal("cShow aFrame cFrame dFrame eFrame aLate cLate dLate eLate", Probe.Take());
    }

    [Fact]
    public void ThoseThatLeaveWhileAnObjectIsSwitchedOffTakeNobodysTurn()
    {
        var top = new SceneObject("t");
        var (a, b) = (top.Add<QuietProbe>(), top.Add<QuietProbe>());
        var c = new SceneObject("c", top).Add<QuietProbe>();
        var d = new SceneObject("d", top).Add<QuietProbe>();
        Probe.Take();

        // a sits before b on the same object, and c before d among the children. A walk by index
        // over the shrinking list would skip b once a is gone, and d once c has moved out.
        a.Do["Hide"] = () => a.DiscardNow();
        c.Do["Hide"] = () => c.Object.SetParent(null);
        top.Active = false;
        // The first tHide and tGone are a's, the second tHide is b's. c is shown again at once,
        // because nothing above it is switched off any more.
        Assert.Equal("tHide tGone tHide cHide cShow dHide", Probe.Take());
        Assert.True(b.Lives() && d.Lives());
    }

    [Fact]
    public void AChildThatIsMovedAwayBeforeItsTurnIsToldAllTheSame()
    {
        var top = new SceneObject("t") { Active = false };
        var first = top.Add<QuietProbe>();
        var child = new SceneObject("c", top).Add<QuietProbe>();
        Probe.Take();

        // The move takes the child out of the list that is being walked, yet it must hear of Show
        // exactly once.
        first.Do["Show"] = () => child.Object.SetParent(null);
        top.Active = true;
        Assert.Equal("tShow cShow", Probe.Take());
    }

    [Fact]
    public void AnErrorEndsOnlyTheCallThatThrewIt()
    {
        var a = Probe.On(new SceneObject("a"));
        Probe.On(new SceneObject("b"));
        // Tell writes the word before the action throws, so aBegin, aFrame and aGone stand in the
        // log although the calls failed.
        a.Do["Begin"] = a.Do["Frame"] = a.Do["Gone"] = () => throw new InvalidOperationException("bad day");
        Probe.Take();
        stage.Frames();
        a.Object.DiscardNow();
        Assert.Equal("aBegin bBegin aFrame bFrame aLate bLate aHide aGone", Probe.Take());
        // One error for each throwing call. Taking them also keeps Dispose from failing the test.
        Assert.Equal(3, stage.TakeErrors().Count(e => e.Contains("bad day")));
        Assert.False(a.Lives());
    }

    [Fact]
    public void WhoIsSwitchedOffOrDestroyedInTheMakingNeverSteps()
    {
        new SceneObject("a").Add<Shy>();
        var sleeping = new SceneObject("b") { Active = false };
        Probe.On(new SceneObject("c", sleeping));
        new SceneObject("d").Add<Doomed>();
        stage.Frames(2);
        // Nothing was taken since the objects were made, so this covers their making: a and c tell
        // nothing, and d is told Gone without a Hide, as it was never shown.
        Assert.Equal("dGone", Probe.Take());

        sleeping.Active = true;
        stage.Frames();
        Assert.Equal("cShow cBegin cFrame cLate", Probe.Take());
    }

    sealed class Doomed : Probe
    {
        /// <summary>
        /// OnWake runs while the component is being added, before any Show.
        /// </summary>
        protected internal override void OnWake() => Object.DiscardNow();
    }

    sealed class Shy : Probe
    {
        protected internal override void OnWake() => Enabled = false;
    }

    [Fact]
    public void ADestroyedObjectTakesAllBelowItWithItTheLastFirst()
    {
        var top = new SceneObject("t");
        var a = new SceneObject("a", top).Add<QuietProbe>();
        var b = new SceneObject("b", top).Add<QuietProbe>();
        new SceneObject("c", b.Object).Add<QuietProbe>();
        Probe.Take();

        // Callbacks may ask for what is already under way, and add to what is going.
        b.Do["Gone"] = () =>
        {
            top.DiscardNow();
            new SceneObject("late", top);
        };
        top.Discard();
        // Discard only marks the object; it lives until the frame clears it away.
        Assert.True(top.Lives());
        stage.Frames();
        // Hide goes from the top down, Gone from the bottom up, so a child is gone before its
        // parent.
        Assert.Equal("aHide bHide cHide cGone bGone aGone", Probe.Take());
        Assert.Empty(Scenes.Roots);
        object kept = a;
        Assert.False(kept.Lives());
        Assert.Null(a.Alive()?.Object);
        // Whoever still holds a destroyed component may go on using it: these calls neither throw
        // nor tell anything.
        a.Enabled = false;
        a.Object.Active = true;
        a.Object.Position = new(3, 4);
        a.Object.Index = 0;
        a.Object.SetParent(null);
        a.DiscardNow();
        Assert.Equal("", Probe.Take());
    }

    [Fact]
    public void WhoComesWhileThePlayerIsInAnotherWindowIsToldSo()
    {
        App.SetFocus(false);
        var late = new SceneObject().Add<FocusProbe>();
        Assert.Equal([false], late.Told);
        App.SetFocus(true);
        new SceneObject().Add<FocusProbe>();
        // The newcomer's arrival tells the older probe nothing more; its true comes from the
        // change of focus.
        Assert.Equal([false, true], late.Told);
    }

    sealed class FocusProbe : Component
    {
        public readonly List<bool> Told = [];
        protected internal override void OnFocus(bool focused) => Told.Add(focused);
    }

    [Fact]
    public void ComponentsAreFoundByClassAndPlace()
    {
        var top = new SceneObject("top");
        var second = new SceneObject("x", top) { Active = false };
        var first = new SceneObject("x", top);
        var early = first.Add<EarlyProbe>();
        var plain = Probe.On(second);
        var third = top.Add<EarlyProbe>();

        // The order is that in which the components were added, neither the run order nor the
        // order in the tree.
        Assert.Equal([early, plain, third], Scenes.All<Probe>(inactiveToo: true));
        Assert.Equal([early, third], Scenes.All(typeof(Probe)));
        // Here the tree counts: the object itself, then its children in order, where second stands
        // before first.
        Assert.Equal([third, early], top.GetAll<Probe>());
        Assert.Equal([third, plain, early], top.GetAll<Probe>(inactiveToo: true));
        Assert.Same(third, second.GetAbove<EarlyProbe>());
        // The EarlyProbe counts as a Probe, so none is added.
        Assert.Same(early, first.GetOrAdd<Probe>());

        first.Index = 0;
        Assert.Equal([first, second], top.Children);
        // Both children are named x, so the one that now stands first is found.
        Assert.Same(first, top.Find("x"));
        Assert.Same(first, Scenes.Find("x"));
    }
}
