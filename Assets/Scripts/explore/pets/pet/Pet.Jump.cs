namespace Tarnwel;

// A pet jumps down from its pedestal when it is bought, and up again when it has no owner.
public abstract partial class Pet
{
    /// <summary>A jump's gravity, in pixels per second squared, and pixels that it rises above its higher end.</summary>
    const float JUMP_G = 700, JUMP_RISE = 10;

    /// <summary>Pixels beside the pedestal at which a pet lands, and from which it jumps up again.</summary>
    const float JUMP_DX = 34;

    Vector2 jumpFrom, jumpTo;

    /// <summary>Seconds in the air so far, and seconds that the rise and the fall take.</summary>
    float jumpT, jumpUp, jumpDown;

    /// <summary>Pixels per second at which the jump begins to rise.</summary>
    float jumpVy;

    /// <summary>Lets a pet that has been bought leave its perch in the room, towards its owner.</summary>
    /// <param name="facing">Where it looked on the perch: 1 to the right, −1 to the left.</param>
    public void Descend(SecretGuests r, Vector2 perch, int facing)
    {
        (room, doorK, face) = (r, 1, Maths.Side(facing));
        X = perch.X - look.BodyShift * face;
        (hoverNow, hoverV, bobK, lift) = (0, 0, 0, Math.Max(perch.Y, 0));
        JumpDown(perch, TowardOwner(perch.X));
        Present();
    }

    /// <summary>Returns the side on which the owner is, −1 or 1; without an owner the side to which the pet looks.</summary>
    int TowardOwner(float from) => World.I.Alive()?.PlayerOf(Seat).Alive() is { } body ? Maths.Side(body.X - from) : face;

    void JumpDown(Vector2 from, int dir)
    {
        face = dir;
        StartJump(from, new(from.X + JUMP_DX * dir, Math.Max(look.Hover, 0)));
        Go(Mode.Descend);
    }

    void JumpUp(Vector2 perch)
    {
        (lift, hoverNow, hoverV) = (lift + hoverNow, 0, 0);
        var from = new Vector2(Stand.X, lift);
        face = Maths.Side(perch.X - from.X);
        StartJump(from, perch);
        Go(Mode.Rise);
    }

    void StartJump(Vector2 from, Vector2 to)
    {
        float apex = Math.Max(from.Y, to.Y) + JUMP_RISE;
        (jumpFrom, jumpTo, jumpT) = (from, to, 0);
        (jumpUp, jumpDown) = (MathF.Sqrt(2 * (apex - from.Y) / JUMP_G), MathF.Sqrt(2 * (apex - to.Y) / JUMP_G));
        jumpVy = JUMP_G * jumpUp;
    }

    /// <summary>Moves the pet through the air, down from its pedestal or up onto it.</summary>
    /// <param name="home">Whether the pet still goes to its pedestal. If not, it jumps down again once it is up.</param>
    /// <param name="perch">The pedestal's seat. One that has moved meanwhile is still met.</param>
    void Perch(float dt, bool home, Vector2 perch)
    {
        jumpT += dt;
        float whole = jumpUp + jumpDown, t = Math.Min(jumpT, whole), k = t / whole;
        float y = jumpFrom.Y + t * jumpVy - JUMP_G / 2 * t * t;
        if (State == Mode.Rise && home) y += k * (perch.Y - jumpTo.Y);
        X = Maths.Lerp(jumpFrom.X, jumpTo.X, k) - look.BodyShift * face;
        lift = Math.Max(y, 0);
        if (jumpT < whole) return;

        if (State == Mode.Descend)
        {
            (hoverNow, hoverV, lift) = (lift, 0, 0);
            Go(Mode.Stand);
        }
        else if (home) Seated = true;
        else JumpDown(new(Stand.X, lift), TowardOwner(X));
    }
}
