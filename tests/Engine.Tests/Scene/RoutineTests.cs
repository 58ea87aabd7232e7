/*
 * Checks in which frame a routine's waits end, and when a routine rests, stops or fails. The owner
 * is a QuietProbe on an object without a name, so the log holds bare step numbers and hardly
 * anything else. The constructor runs one frame to get its beginning over with, and Told then
 * marks each frame with a bar. StartRoutine runs a routine up to its first wait at once, which is
 * why 0 stands before the first bar.
 */
using System.Collections;

namespace Tarnwel.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    readonly Stage stage = new();
    readonly QuietProbe owner;

    public RoutineTests()
    {
        owner = new SceneObject().Add<QuietProbe>();
        stage.Frames();
        Probe.Take();
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Runs some frames and returns what is told in each, with a bar before every frame. A number says how many waits of a routine
    /// are over.
    /// </summary>
    string Told(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Probe.Told.Add("|");
            stage.Frames();
        }
        return Probe.Take();
    }

    [Fact]
    public void EachWaitEndsInItsFrame()
    {
        bool open = false;
        var inner = owner.Steps(null, null);
        owner.StartRoutine(owner.Steps(null, Wait.Seconds(2 / 60f), Wait.Until(() => open), inner, Wait.EndOfFrame, null));
        // The null wait ends in frame 1, and 2/60 s counted from there end in frame 3.
        Assert.Equal("0 | 1 | | 2 | |", Told(5));
        open = true;

        // The fourth wait is for the inner routine, whose own 0, 1 and 2 stand among the numbers.
        Assert.Equal("| 3 0 | 1 | 2 4 5 | 6 |", Told(5));
    }

    [Fact]
    public void WaitedSecondsAreGameTime()
    {
        Time.Scale = 4;
        owner.StartRoutine(owner.Steps(Wait.Seconds(8 / 60f)));
        // At scale 4 a frame lasts 4/60 s of game time, so 8/60 take two.
        Assert.Equal("0 | | 1", Told(2));
        Time.Scale = 0;
        owner.StartRoutine(owner.Steps(Wait.Seconds(0.01f), null));
        Assert.Equal("0 | | |", Told(3));
    }

    [Fact]
    public void ARoutineRestsWithItsObjectAndEndsWithItsOwner()
    {
        var parent = new SceneObject("p");
        owner.Object.SetParent(parent);
        bool cleaned = false;
        owner.StartRoutine(Cleaning());
        var other = owner.StartRoutine(owner.Steps(Wait.Seconds(2 / 60f), null, null, null, null));
        owner.Enabled = false;
        // Disabling the owner hides it but doesn't hold its routine; only switching off its object
        // or one above does.
        Assert.Equal("0 Hide | | 1", Told(2));
        parent.Active = false;
        Assert.Equal("| |", Told(2));
        parent.Active = true;
        Assert.Equal("| 2", Told(1));
        owner.DiscardNow();
        Assert.Equal("Gone |", Told(1));
        Assert.True(cleaned && other.Done);
        // On a destroyed owner a routine is done at once and doesn't even tell its 0.
        Assert.True(owner.StartRoutine(owner.Steps()).Done);
        Assert.Equal("", Probe.Take());

        IEnumerator Cleaning()
        {
            try { while (true) yield return null; }
            finally { cleaned = true; }
        }
    }

    [Fact]
    public void AFailingRoutineEndsAloneAndFreesWhoWaitsForIt()
    {
        owner.StartRoutine(owner.Steps(owner.StartRoutine(Failing())));
        // The failure in frame 1 counts as an end, so the waiting routine goes on in that very
        // frame.
        Assert.Equal("0 | 1 |", Told(2));
        Assert.Contains("bad step", Assert.Single(stage.TakeErrors()));

        static IEnumerator Failing()
        {
            yield return null;
            throw new InvalidOperationException("bad step");
        }
    }

    [Fact]
    public void ARoutineMayStopItself()
    {
        Routine self = null;
        // self is read when the step comes, by which time the assignment below has happened.
        owner.Do["1"] = () => owner.StopRoutine(self);
        self = owner.StartRoutine(owner.Steps(null, null));
        Assert.Equal("0 | 1 | |", Told(3));
        Assert.True(self.Done);
    }
}
