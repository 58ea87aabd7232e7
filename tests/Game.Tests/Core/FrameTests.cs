/*
 * Runs a party frame by frame and checks what an entity finds when its turn comes: the tick, the
 * time step, the cycle clock and the drawing. A Witness placed in the party's stage copies these
 * values in OnFrame, and the test compares them with the world's own after party.Frames. The
 * allocation test needs no witness and reads the counters of the last frame instead.
 */
using Tarnwel;

namespace Game.Tests.Core;

public class FrameTests
{
    /// <summary>A thing in the world that notes what the frame looks like when its turn comes.</summary>
    sealed class Witness : Entity
    {
        /// <summary>
        /// Minus one until the first OnFrame, so a witness that never ran can't pass for one that
        /// saw a paused frame, whose delta is 0.
        /// </summary>
        public int Tick = -1;
        public float Delta = -1, CycleT = -1;

        protected override void OnFrame()
        {
            (Tick, Delta, CycleT) = (Dice.Tick, Time.Delta, World.I.CycleT);
            Painter.I.Rect(new(World.I.CameraX, 50), new(4, 4), Color.White, order: 100);
        }
    }

    static Witness Place(Party party) => new SceneObject("witness", party.World.Stage).Add<Witness>();

    [Fact]
    public void ThingsSeeTheFrameThatRuns()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        // Taken before the witness exists, so its one rectangle must raise the count by exactly 1.
        int drawnByOthers = Painter.I.Drawn;
        var witness = Place(party);
        int tick = Dice.Tick;
        party.Frames();
        Assert.Equal(tick + 1, witness.Tick);
        Assert.Equal(party.World.CycleT, witness.CycleT);

        // A paused frame is drawn like any other.
        Halt.Paused = true;
        party.Frames();
        Assert.Equal(drawnByOthers + 1, Painter.I.Drawn);
        Assert.Equal((tick + 2, 0f), (witness.Tick, witness.Delta));
    }

    [Fact]
    public void HeldTimeStopsTheClockButNotTheFrame()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var witness = Place(party);
        float before = party.World.CycleT;
        World.TimeHeld = true;
        party.Frames(60);
        Assert.Equal(before, party.World.CycleT);
        // The clock would also stand still if no frame ran at all; the tick shows that they did.
        Assert.True(witness.Tick > 60);
        World.TimeHeld = false;
        party.Seconds(1);
        Assert.Equal(before + 1, party.World.CycleT, 0.05f);
    }

    [Fact]
    public void AQuietFrameAllocatesNothing()
    {
        using var party = new Party("--seed=5");
        // What the first 600 frames allocate isn't counted. After them the largest of 120 frames
        // must be 0, so a single allocating frame fails the test.
        party.Frames(600);
        long most = 0;
        for (int i = 0; i < 120; i++)
        {
            party.Frames();
            most = Math.Max(most, Counters.LastFrame.AllocatedBytes);
        }
        Assert.Equal(0, most);
    }
}
