using Tarnwel;
using static Tarnwel.GameInput;
using static Tarnwel.PlatformVisit;

namespace Game.Tests.Space;

/// <summary>What the player of one seat does on the orbital platform.</summary>
sealed class Visitor(Party party, int seat = 0)
{
    public PlatformVisit Visit => Of(seat);

    Controls Input => Seat.All[seat].Input;

    public void Await(State state, float seconds = 30) => party.Until(() => Visit?.Now == state, seconds, state.ToString());

    /// <summary>
    /// From now on, holds the stick to the left (−1), to the right (1) or nowhere (0), and no button except that for running.
    /// </summary>
    public void Lean(int side, bool run = true) => Input.Fed = new() { Axis = (sbyte)(side * 127), Boost = run };

    /// <summary>From now on, holds a button down. The press with which that begins is missing: see Press.</summary>
    public void Hold(Command c) => Input.Fed = new() { Held = (byte)(1 << (int)c) };

    public void Press(Command c)
    {
        Input.Fed = new() { Held = (byte)(1 << (int)c), Pressed = (byte)(1 << (int)c) };
        party.Frames();
        Lean(side: 0);
    }

    public void WalkTo(float x)
    {
        party.Until(() =>
        {
            Lean(Math.Sign(x - Visit.X), run: Math.Abs(x - Visit.X) > 12);
            return Math.Abs(x - Visit.X) < 2;
        }, 60);
        Lean(side: 0);
    }

    public void Use(float x, State then)
    {
        WalkTo(x);
        Press(Command.Action);
        Await(then, 5);
    }

    public void ClimbDown()
    {
        Await(State.Gangway);
        // Whoever goes on pushing to the left at the gangway's end climbs down its ladder.
        Input.Fed = new() { Axis = -127, Held = 1 << (int)Command.Left };
        Await(State.ClimbDown);
        Lean(side: 0);
        Await(State.Free);
    }

    public void BoardPod()
    {
        Use(Visit.Bay.PodX, State.Pod);
        party.Until(() => Visit.Bay.DoorShut, 2);
        party.Frames();
    }

    /// <summary>Lowers the pod, and then holds the key that confirms the biome until the pod drops.</summary>
    public void Launch()
    {
        Press(Command.Down);
        party.Frames();
        Hold(Command.Down);
        Await(State.Dropped);
        Lean(side: 0);
    }

    /// <summary>Returns the world x of a place that is x pixels from the platform's left end.</summary>
    public static float At(float x) => OrbitalPlatform.Shared.Left + x;
}
