using static Tarnwel.ColossusData;

namespace Tarnwel;

// The deck in its belly goes down to the ground, and lays its lips out as ramps.
public partial class ColossusRig
{
    public enum Lift { Shut, Opening, Lowering, LipsDown, Down, LipsUp, Raising, Closing }

    /// <summary>Seconds: before the deck moves, of the lips' swing, and after the deck is back.</summary>
    const float LIFT_OPEN = 0.24f, LIFT_LIPS = 0.48f, LIFT_CLOSE = 0.4f;

    /// <summary>The lips fall in this share of their time, and then spring by this share of their swing.</summary>
    const float LIPS_FALL = 0.75f, LIPS_SPRING = 0.06f;

    /// <summary>Pixels: how far a lip reaches out from the deck, and the height of a rider.</summary>
    const float Ramp = 13.856f, RIDER_H = 54;

    Lift lift;

    /// <summary>Seconds in this state, and of the lamps' blinking.</summary>
    float liftT, blinkT;

    /// <summary>1 when the deck is on the ground; 1 when its lips are up.</summary>
    float drop, lip = 1;

    public Lift LiftState => lift;
    public float LiftMid => Ahead(LiftX);
    public float DeckTop => Recess - Belly * drop + dip;

    /// <summary>Seconds between belly and ground.</summary>
    static float LiftDrop => Math.Max(0.1f, GameConfig.I.colossus.liftTime);

    /// <summary>How much higher than the ground one stands at this place.</summary>
    public static float Footing(float x) => Active.Lives() ? Active.SurfaceY(x) : 0;

    public float SurfaceY(float x) => lift is Lift.LipsDown or Lift.Down or Lift.LipsUp
        ? DeckTop * Maths.Clamp01(1 - (Math.Abs(x - LiftMid) - ColossusData.Half) / Ramp) : 0;

    /// <summary>How much of a rider at this height hangs out of the hull, 0 to 1.</summary>
    public float Outside(float y) => Maths.Clamp01((dip + Belly - y) / RIDER_H);

    void Next(Lift to)
    {
        (lift, liftT) = (to, 0);
        if (to is Lift.Shut or Lift.Down) blinkT = 0;
    }

    /// <summary>Somebody has come back while it was closing: it opens again from where it is.</summary>
    void Reverse() => (lift, liftT) = lift switch
    {
        Lift.LipsUp => (Lift.LipsDown, Math.Max(0, LIFT_LIPS - liftT) * LIPS_FALL),
        Lift.Raising => (Lift.Lowering, Math.Max(0, LiftDrop - liftT)),
        Lift.Closing => (Lift.Opening, 0),
        _ => (lift, liftT),
    };

    void LiftTick(float dt)
    {
        if (lift == Lift.Shut) return;
        (liftT, blinkT) = (liftT + dt, blinkT + dt);
        float swung = liftT / LIFT_LIPS, run = liftT / LiftDrop;
        switch (lift)
        {
            case Lift.Opening when liftT >= LIFT_OPEN: Next(Lift.Lowering); break;
            case Lift.Lowering: RunDeck(Ease.Smooth(run), run >= 1, Lift.LipsDown); break;
            case Lift.LipsDown: SwingLips(FallingLip(swung), swung >= 1, Lift.Down); break;
            case Lift.LipsUp: SwingLips(Ease.Smooth(swung), swung >= 1, Lift.Raising); break;
            case Lift.Raising: RunDeck(1 - Ease.Smooth(run), run >= 1, Lift.Closing); break;
            case Lift.Closing when liftT >= LIFT_CLOSE: Next(Lift.Shut); break;
        }
        if (lift is Lift.Lowering or Lift.Raising) Sfx.Hold(this, "colossus_lift", LiftMid);
    }

    static float FallingLip(float share) => share switch
    {
        < LIPS_FALL => 1 - Ease.Smooth(share / LIPS_FALL),
        < 1 => -LIPS_SPRING * Maths.Sin((share - LIPS_FALL) / (1 - LIPS_FALL) * MathF.PI),
        _ => 0,
    };

    void RunDeck(float to, bool there, Lift then)
    {
        drop = to;
        if (there) Next(then);
    }

    void SwingLips(float to, bool there, Lift then)
    {
        lip = to;
        if (!there) return;
        Sfx.At("colossus_lift_ramp", LiftMid);
        Next(then);
    }
}
