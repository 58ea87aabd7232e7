using Tarnwel;

namespace Game.Tests.Machines;

/// <summary>
/// A player who drives the titan by his controls alone. The titan fires by itself, so a fight is: walk into range, face the
/// foe, and wait.
/// </summary>
sealed class TitanRide(Party party, int seat = 0)
{
    const byte UP = 1 << (int)GameInput.Command.Up;

    static TitanField Titan => TitanField.I;

    /// <summary>The player's own walker. While he drives the titan, it follows as far as the outermost walls.</summary>
    Protagonist Walker => Seat.All[seat].Hero;

    void Hold(int axis, bool boost = false) => Seat.All[seat].Input.Fed = new() { Axis = (sbyte)(axis * 127), Boost = boost };

    public void PressUp()
    {
        Seat.All[seat].Input.Fed = new() { Held = UP, Pressed = UP };
        party.Frames();
        Hold(0);
    }

    /// <summary>Steers to a side, −1 or 1, for some seconds, and lets go.</summary>
    public void Walk(int axis, float seconds, bool boost = false)
    {
        Hold(axis, boost);
        party.Seconds(seconds);
        Hold(0);
    }

    /// <summary>Steers to a side until something is true, and lets go.</summary>
    public void Walk(int axis, Func<bool> until, float seconds = 120, bool boost = false)
    {
        Hold(axis, boost);
        party.Until(until, seconds);
        Hold(0);
    }

    /// <summary>The titan walks past a place and comes to a stand, at most 32 pixels on.</summary>
    public void WalkTo(float x, bool boost = false)
    {
        int way = Maths.Side(x - Titan.X);
        Walk(way, () => (Titan.X - x) * way >= 0, boost: boost);
        party.Until(() => Titan.Rig.Standing, 5);
    }

    /// <summary>The walker goes up to the titan and asks in; the scene has only begun.</summary>
    public void BeginBoarding()
    {
        Walk(Maths.Side(Titan.X - Walker.X), () => Titan.Swap.NearOf(Walker));
        PressUp();
        Assert.True(Titan.Swap.Playing, "The titan doesn't let him in.");
    }

    public void Board()
    {
        BeginBoarding();
        party.Until(() => TitanField.SeatIn(seat), 40);
    }

    /// <summary>The titan goes up to the empty walker and the pilot asks out; the scene has only begun.</summary>
    public void BeginLeaving()
    {
        Walk(Maths.Side(Walker.X - Titan.X), () => Titan.Swap.CanSwap);
        // At the very edge, a breath of the walker is enough to be out of reach again: then he presses once more.
        for (int tries = 0; tries < 10 && !Titan.Swap.Playing; tries++) PressUp();
        Assert.True(Titan.Swap.Playing, "The titan doesn't let him out.");
    }

    public void Leave()
    {
        BeginLeaving();
        party.Until(() => !TitanField.Busy, 60);
    }

    /// <summary>
    /// Keeps the titan facing a place and within range of it, however it is knocked about, until the fight is over.
    /// </summary>
    public void Fight(Func<float> aimX, Func<bool> over, float seconds)
    {
        const float MARGIN = 40;
        party.Until(() =>
        {
            if (!Titan.Lives()) return over();
            float way = aimX() - Titan.X;
            bool placed = Math.Abs(way) < GameConfig.I.titan.autoRange - MARGIN && Titan.TitanFace == Maths.Side(way);
            Hold(placed ? 0 : Maths.Side(way));
            return over();
        }, seconds, "the fight is over");
        Hold(0);
    }
}
