using static Tarnwel.ColossusData;

namespace Tarnwel;

// The deck in the colossus's belly goes down to the ground, and lays its edges ("lips") out as ramps.
public partial class ColossusRig
{
    /// <summary>
    /// The lift's states, in their order. LipsDown, LipsUp: the ramps swing down or up. Down: the deck is on the ground, its ramps out.
    /// </summary>
    public enum Lift { Shut, Opening, Lowering, LipsDown, Down, LipsUp, Raising, Closing }

    /// <summary>Seconds from the call for the lift until its deck starts down.</summary>
    const float LIFT_OPEN = 0.24f;

    /// <summary>Seconds in which the ramps swing.</summary>
    const float LIFT_LIPS = 0.48f;

    /// <summary>Seconds from the deck's return into the hull until the lift counts as shut.</summary>
    const float LIFT_CLOSE = 0.4f;

    /// <summary>Share of LIFT_LIPS in which the ramps fall; in the rest they spring.</summary>
    const float LIPS_FALL = 0.75f;

    /// <summary>Share of their way by which the ramps swing on at the end of the fall, before they lie still.</summary>
    const float LIPS_SPRING = 0.06f;

    /// <summary>Half the deck's width in pixels.</summary>
    const float DECK_HALF = ColossusData.Half;

    /// <summary>Pixels that a ramp reaches out from the deck.</summary>
    const float Ramp = 13.856f;

    /// <summary>Height of a rider in pixels.</summary>
    const float RIDER_H = 54;

    Lift lift;

    /// <summary>liftT: seconds in the current state. blinkT: clock of the blinking lamps, in seconds.</summary>
    float liftT, blinkT;

    /// <summary>drop: how far the deck is down, 0 to 1. lip: how far its ramps are up, 0 to 1.</summary>
    float drop, lip = 1;

    public Lift LiftState => lift;

    /// <summary>World x of the deck's middle.</summary>
    public float LiftMid => Ahead(LiftX);

    /// <summary>Height of the deck's top above the ground.</summary>
    public float DeckTop => Recess - Belly * drop + dip;

    /// <summary>Seconds, despite the name, in which the deck runs between hull and ground.</summary>
    static float LiftDrop => Math.Max(0.1f, GameConfig.I.colossus.liftTime);

    /// <summary>
    /// Returns the height above the ground on which a hero stands at this place: more than 0 on the lowered deck and its ramps, 0
    /// everywhere while the deck is up or on its way.
    /// </summary>
    public static float Footing(float x) => Active.Lives() ? Active.SurfaceY(x) : 0;

    public float SurfaceY(float x)
    {
        if (lift is not (Lift.LipsDown or Lift.Down or Lift.LipsUp)) return 0;
        return DeckTop * Maths.Clamp01(1 - (Math.Abs(x - LiftMid) - DECK_HALF) / Ramp);
    }

    /// <summary>Returns how much of a rider is below the hull, 0 to 1. y: height of his feet.</summary>
    public float Outside(float y) => Maths.Clamp01((dip + Belly - y) / RIDER_H);

    void Next(Lift to)
    {
        (lift, liftT) = (to, 0);
        if (to is Lift.Shut or Lift.Down) blinkT = 0;
    }

    /// <summary>Opens the lift again from where it is, because somebody has come back while it was closing.</summary>
    void Reverse() => (lift, liftT) = lift switch
    {
        // Ramps fall in the share LIPS_FALL of the time in which they rise.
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

    /// <summary>How far up a falling ramp is after a share of its time: from 1 to 0, then briefly below 0 as it springs.</summary>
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
