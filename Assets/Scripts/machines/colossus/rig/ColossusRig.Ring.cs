using static Tarnwel.ColossusData;
using Command = Tarnwel.GameInput.Command;

namespace Tarnwel;

// Up in the hull a rider holds a key until a ring on its flank is full. With two players it fills only once both are there.
public partial class ColossusRig
{
    /// <summary>Seconds in which the shutter over the ring opens.</summary>
    const float SHUTTER_T = 0.5f;

    /// <summary>Seconds in which the sign "one player waits for the other" fades in or out.</summary>
    const float WAIT_FADE = 0.3f;

    /// <summary>Counts how full the ring is. The ring that starts the rocket is one of the same kind, hence the name.</summary>
    LaunchHatch hatch;

    /// <summary>
    /// ringTank: the little colossus in the ring's middle. waitMe, waitYou: the halves of the sign that takes its place while one
    /// player waits for the other.
    /// </summary>
    SpriteRenderer ring, ringTank, waitMe, waitYou, shutter;
    Sprite[] ringF, shutterF;

    /// <summary>
    /// shutOpen: how far the shutter ("shut" for short) is open, 0 to 1. wait: how far the sign for waiting players shows. waitT:
    /// seconds that this sign has been there.
    /// </summary>
    float shutOpen, wait, waitT;

    /// <summary>Where the shutter moves: true to be open, false to be closed.</summary>
    bool shutGoal;

    float RingMid => Ahead(RingLeft + (Tex.Pick(ringF, RingBare)?.Rect.W ?? 0) / 2f);
    Command Forward => Facing > 0 ? Command.Right : Command.Left;

    void MakeRing()
    {
        (ringF, shutterF) = (Tex.Frames("colossus_ring"), Tex.Frames("colossus_shutter"));
        (ring, ringTank) = (Glow("ring", ORDER_RING), Glow("ring_tank", ORDER_SIGN));
        (waitMe, waitYou) = (Glow("ring_wait", ORDER_SIGN), Glow("ring_wait2", ORDER_SIGN));
        shutter = Layer("shutter", ORDER_SHUTTER);
        ringTank.Sprite = Tex.Pick(ringF, RingColossus);
        (waitMe.Sprite, waitYou.Sprite) = (WaitHalf(second: false), WaitHalf(second: true));
        hatch = new(heardAt: () => RingMid);
    }

    /// <summary>Returns one half of the sign for waiting players, in a picture of the ring's size.</summary>
    Sprite WaitHalf(bool second)
    {
        const int APART = 6;
        if (Tex.Pick(ringF, RingBare) is not { } bare) return null;
        int wide = (int)bare.Rect.W, high = (int)bare.Rect.H;
        var pixels = WaitSign.Pixels(second, wide, high, GlyphX + (second ? APART : 0), GlyphY);
        var sign = Sprite.Painted("colossus_wait", wide, high, new(0.5f, 0), pixels);
        OwnedAssets.Hold(Object, sign, sign.Texture);
        return sign;
    }

    /// <summary>Fills the ring while one of the riders in the hull holds a key, and seats them all once it is full.</summary>
    void Ring(float dt)
    {
        int count = 0;
        bool hold = false;
        foreach (var rider in riders)
        {
            if (!rider.InHull) continue;
            count++;
            hold |= rider.Seat.Input.Held(Command.Up) || rider.Seat.Input.Held(Forward) || rider.Seat.Input.Held(Command.Action);
        }

        // The shutter closes only once the ring behind it has faded.
        Shutter(open: count > 0 || shutGoal && hatch.Show > 0, dt);

        // The ring can be filled only once its shutter is all the way open.
        bool all = count >= (Seat.Two ? 2 : 1), waiting = count > 0 && !all, bared = shutOpen >= 1;

        // A second player has joined while the full ring still blinked: it must be filled again, together with him.
        if (hatch.Committed && !all) hatch.Reset();
        wait = Maths.Toward(wait, waiting && hatch.Fill <= 0 ? 1 : 0, dt / WAIT_FADE);
        waitT = wait > 0 ? waitT + dt : 0;
        if (hatch.Tick(dt, ready: count > 0 && bared, held: !waiting && bared && hold, waiting)) Commit();
    }

    void Shutter(bool open, float dt)
    {
        if (open != shutGoal) Sfx.At("colossus_shutter", RingMid);
        shutGoal = open;
        shutOpen = Maths.Toward(shutOpen, open ? 1 : 0, dt / SHUTTER_T);
    }

    /// <summary>Seats the riders. The keys that filled the ring must be let go before they fire the gun or walk.</summary>
    void Commit()
    {
        foreach (var rider in riders)
        {
            if (!rider.InHull) continue;
            foreach (var command in (ReadOnlySpan<Command>)[Command.Up, Forward, Command.Action]) rider.Seat.Input.Eat(command);
            rider.H.LeaveLift(seated: true);
            Vacate(rider, rider.Armed);
        }
        Seated = true;
        hatch.Reset();
        Log.Info("Колосс: кольцо налилось — сели, ведёт любой из двоих");
    }

    void DrawRing()
    {
        shutter.Sprite = Tex.Pick(shutterF, Maths.RoundInt((ShutterFrames - 1) * Ease.Smooth(shutOpen)));
        Put(shutter, ShutterLeft, dip + ShutterBottom);

        float show = hatch.Show * (1 - hatch.Dissolve), signs = Ease.Smooth(wait);
        bool waiting = wait > 0 && !hatch.Committed;
        ring.Sprite = Tex.Pick(ringF, waiting ? RingBare : Math.Min(hatch.RingFrame, RingSteps - 1));
        OnRing(ring, show > 0, Color.White.WithAlpha(show));
        OnRing(ringTank, show > 0 && waiting, Color.White.WithAlpha(show * (1 - signs)));
        OnRing(waitMe, show > 0 && waiting, WaitSign.Me(waitT, show * signs));
        OnRing(waitYou, show > 0 && waiting, WaitSign.You(waitT, show * signs));
    }

    void OnRing(SpriteRenderer layer, bool on, Color color)
    {
        (layer.Enabled, layer.Color) = (on, color);
        if (on) Put(layer, RingLeft, dip + RingBottom);
    }
}
