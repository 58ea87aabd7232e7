namespace Tarnwel;

// An emote for a partner who is out of sight. It first flies out of the sender's view, towards the partner.
public sealed partial class CoopEmotes
{
    /// <summary>The first speed upward in world pixels per second, and the rate per second at which it dies away.</summary>
    const float RISE = 80, RISE_DRAG = 3;

    /// <summary>The pull towards the partner in world pixels per second squared, and the seconds in which it sets in.</summary>
    const float FLY_ACC = 900, FLY_RAMP = 0.35f;

    /// <summary>Moves a player's emote out of his view. If he sees his partner, it arrives at once.</summary>
    void Fly(int seat)
    {
        var emote = shown[seat];
        if (emote.Kind == NONE || emote.Arrived) return;
        if (ViewOf(seat) is not { } view)
        {
            Arrive(seat);
            return;
        }
        var partner = Head(1 - seat, view);
        if (!emote.Flying)
        {
            if (partner is { } seen && view.Holds(seen))
            {
                Arrive(seat);
                return;
            }
            (emote.Flying, emote.FlyRise) = (true, RISE * view.Scale);
            emote.FlyPos = emote.In[seat].Placed ? emote.In[seat].Pos : Head(seat, view) ?? view.Middle;
        }
        Pull(emote, partner - emote.FlyPos ?? default, view.Scale);
        emote.FlyDone = !view.Holds(emote.FlyPos, -ICON * view.Scale);
        if (emote.FlyDone) Arrive(seat);
    }

    static void Pull(Shown emote, Vector2 way, float scale)
    {
        float dt = Time.Delta;
        // The emote flies to the right if it is at the partner, or if the partner's place is unknown.
        var towards = way.Length() < 1 ? Vector2.UnitX : Vector2.Normalize(way);
        emote.FlyT += dt;
        emote.FlyRise *= Maths.Exp(-RISE_DRAG * dt);
        emote.FlyVel += towards * (FLY_ACC * scale * Ease.Smooth(emote.FlyT / FLY_RAMP) * dt);
        emote.FlyPos += (emote.FlyVel + new Vector2(0, emote.FlyRise)) * dt;
    }

    void Arrive(int seat)
    {
        (shown[seat].Arrived, shown[seat].ArriveAge) = (true, shown[seat].Age);
        // Over the network only the partner hears it arrive.
        if (!World.NetSolo || seat != World.OwnSeat) Sfx.Ui("coop_emote");
    }
}
