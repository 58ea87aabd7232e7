/*
 * Plays a party by the keyboard while Clerk notes every tick, then plays the same seed by those
 * notes and compares the pictures. Clerk runs before whatever reads the input, so the tick it puts
 * into Fed counts in the same frame. Another test checks that a key moves the walker one frame
 * later.
 */
using Tarnwel;

namespace Game.Tests.Input;

public class SameInputTests
{
    /// <summary>Notes the first seat's input of every frame and plays by it, or plays by earlier notes.</summary>
    [RunOrder(-31990)]   // before all that reads the input
    sealed class Clerk : Component
    {
        public readonly List<GameInput.InputTick> Ticks = [];
        public List<GameInput.InputTick> Replay;

        protected override void OnFrame()
        {
            // Ticks grows by one a frame, so its count is the index of the present frame's note. A
            // replay longer than the notes would throw.
            var tick = Replay == null ? GameInput.First.Sample() : Replay[Ticks.Count];
            Ticks.Add(tick);
            GameInput.First.Fed = tick;
        }
    }

    static (string Picture, List<GameInput.InputTick> Ticks) Play(List<GameInput.InputTick> replay)
    {
        using var party = new Party("--seed=5");
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        party.Frames(3);
        // The clerk starts after three frames in both runs, so that note 0 belongs to the same
        // frame.
        var clerk = new SceneObject("clerk").Add<Clerk>();
        clerk.Replay = replay;
        try
        {
            foreach (var keys in (Key[][])[[Key.D], [Key.D, Key.LeftShift], [], [Key.Left, Key.Space], [Key.S], [Key.A], [], [Key.A]])
            {
                if (replay == null) keyboard.SetState(keys);
                party.Frames(12);
            }
            return (party.Picture(), clerk.Ticks);
        }
        finally
        {
            // The first seat outlives the party, and a tick left in Fed would steer the next one.
            GameInput.First.Fed = null;
            Devices.Remove(keyboard);
        }
    }

    [Fact]
    public void APartyGoesTheSameWayByItsTicksAsByTheKeys()
    {
        var (played, ticks) = Play(replay: null);
        // Two parties in which nothing happens would be equal, too; a boost proves that keys were
        // noted.
        Assert.Contains(ticks, t => t.Boost);
        Assert.Equal(played, Play(ticks).Picture);
    }

    [Fact]
    public void AKeyMovesTheWalkerInTheNextFrame()
    {
        using var party = new Party("--seed=5");
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        party.Frames(5);
        float from = party.World.hero.X;
        keyboard.SetState(Key.D);
        party.Frames();
        Assert.True(party.World.hero.X > from);
        Devices.Remove(keyboard);
    }
}
