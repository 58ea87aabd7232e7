namespace Tarnwel;

// The remains of a stolen tree: first on the thief's back, and gone with him if he gets away. A killed thief drops them. Then
// they lie about, and for a few nights other thieves come for them; at last they melt away.
public partial class TreeCore
{
    /// <summary>Height of the remains without a thief: for the show, which lifts them and lets them fall at once.</summary>
    const float CARRY_Y = -2;

    /// <summary>Gravity of the falling remains, in pixels per second squared.</summary>
    const float LOST_G = 520;

    /// <summary>Share of its speed with which the remains bounce, and pixels per second below which they don't.</summary>
    const float LOST_BOUNCE = 0.28f, LOST_BOUNCE_MIN = 24;

    /// <summary>Seconds in which a thief lifts the remains, and in which they melt.</summary>
    const float PICK_TIME = 1.1f, LOST_FADE = 8;

    /// <summary>Share of the lift onto the carrier from which on the remains count as picked up.</summary>
    const float ON_BACK = 0.9999f;

    /// <summary>World x of the remains of a stolen tree.</summary>
    public float lostX;

    /// <summary>Height of the remains in pixels, and their speed upwards in pixels per second.</summary>
    float lostY, lostVy;

    /// <summary>Whether there are remains, carried or lying, and whether they fall.</summary>
    bool lostAlive, lostFalling;

    /// <summary>Level of the stolen tree, which decides how large its remains are.</summary>
    int lostLevel;

    /// <summary>The creature that carries the remains; null while they lie.</summary>
    Grapple lostCarrier;

    /// <summary>How far the remains have faded, 0 to 1.</summary>
    float lostFade;

    /// <summary>lostLift: how far the remains have been lifted onto their carrier, 0 to 1. liftFrom: where they lay.</summary>
    float lostLift = 1;
    Vector2 liftFrom;

    /// <summary>
    /// lostHunts: nights on which thieves will still come for the remains. huntCall: whether one is still to come tonight.
    /// </summary>
    int lostHunts;
    bool huntCall;

    static int HuntNights => Math.Max(0, Maths.RoundInt(Cfg.lostNights));

    /// <summary>Whether a thief can take the remains: nobody carries them, and they don't melt. They may still fall.</summary>
    public bool LostOnGround => lostAlive && !lostCarrier.Lives() && lostFade <= 0;

    /// <summary>Place on the carrier's back to which the remains are lifted.</summary>
    Vector2 CarrierAim => new(
        lostCarrier.X + lostCarrier.CarryShift, Water.Floor(lostCarrier.X) + lostCarrier.CarryY + CarryRaise(lostLevel));

    /// <summary>Makes the tree's remains, on a thief's back; "who" is null for a show without a thief.</summary>
    void TakeAway(Grapple who)
    {
        (lostAlive, lostFalling, lostLevel, lostCarrier) = (true, false, Level, who);
        (lostLift, lostFade, lostHunts, huntCall) = (1, 0, HuntNights, false);
        (lostX, lostY) = who.Lives() ? (CarrierAim.X, CarrierAim.Y) : (X, CARRY_Y);
    }

    /// <summary>Lets a thief begin to lift the remains that lie about.</summary>
    public void PickLost(Grapple who)
    {
        if (!LostOnGround) return;
        (lostCarrier, lostFalling, lostLift, liftFrom) = (who, false, 0, new(lostX, lostY));
    }

    /// <summary>Lets the remains fall to the ground at x, because their thief carries them no longer.</summary>
    public void Drop(float x) => (lostCarrier, lostX, lostFalling, lostVy) = (null, x, true, 0);

    /// <summary>Called when the thief has reached its lair with the tree.</summary>
    public void Stolen() => Forget();

    void Forget()
    {
        (lostAlive, lostCarrier, lostHunts, huntCall, lostFade) = (false, null, 0, false, 0);
        if (lostSr.Lives()) lostSr.Enabled = false;
    }

    /// <summary>Draws the remains on their carrier's back, in step with the picture that the carrier has just drawn.</summary>
    public void FollowCarrier(Grapple who)
    {
        if (who == lostCarrier && lostLift >= ON_BACK && lostFade <= 0) DrawLost();
    }

    /// <summary>Called when a night begins: a grapple may come for the remains of a lost tree.</summary>
    public void Nightfall()
    {
        if (!LostOnGround || lostHunts < 1) return;
        lostHunts--;
        huntCall = true;
        Log.Info($"Останки дерева: за ними выходит крючник, ночей охоты впереди ещё {lostHunts}");
    }

    /// <summary>Called when a day begins: no grapple is called for the remains any more.</summary>
    public void Daybreak() => huntCall = false;

    /// <summary>Lays the tree's remains beside its plinth, for a show.</summary>
    public void LostDemo(int level)
    {
        Level = Math.Clamp(level, 0, TOP_LEVEL);
        Carry(who: null);
        Drop(X + (X < 0 ? 110 : -110));
        lostY = 46;   // the height from which they fall
    }

    /// <summary>Moves and draws the remains, if there are any.</summary>
    void Lost(float dt)
    {
        if (!lostSr.Lives()) return;
        if (!lostAlive)
        {
            lostSr.Enabled = false;
            return;
        }
        if (Tex.Maybe(TreeSheets.Tilt[lostLevel]) is not [.., var look]) return;
        if (lostCarrier.Lives())
        {
            lostLift = Math.Min(1, lostLift + dt / PICK_TIME);
            var at = Maths.Lerp(liftFrom, CarrierAim, lostLift >= ON_BACK ? 1 : Ease.Smooth(lostLift));
            (lostX, lostY) = (at.X, at.Y);
        }
        else Fall(dt, Water.Floor(lostX) - Math.Max(Tex.Ink(look).First, 0));
        if (!MeltRemains(dt)) DrawLost();
    }

    /// <param name="rest">Height at which the remains come to lie.</param>
    void Fall(float dt, float rest)
    {
        if (!lostFalling)
        {
            lostY = rest;
            return;
        }
        lostVy -= LOST_G * dt;
        lostY += lostVy * dt;
        if (lostY > rest) return;
        lostY = rest;
        // In a long frame gravity alone makes what lies on the ground faster than LOST_BOUNCE_MIN, and it would bounce for ever.
        lostFalling = lostVy < -Math.Max(LOST_BOUNCE_MIN, LOST_G * dt);
        lostVy *= -LOST_BOUNCE;
    }

    /// <summary>
    /// Lets the remains melt. This begins by day, once nobody comes for them any more. Returns true when nothing is left.
    /// </summary>
    bool MeltRemains(float dt)
    {
        if (lostCarrier.Lives() || lostFalling || lostHunts > 0 || huntCall) return false;
        if (lostFade <= 0 && World.I.Alive() is null or { IsNight: true }) return false;
        lostFade = Math.Min(1, lostFade + dt / LOST_FADE);
        if (lostFade < 1) return false;
        Forget();
        Log.Info("Останки дерева растаяли: за ними так и не пришли");
        return true;
    }

    void DrawLost()
    {
        if (!lostSr.Lives() || !lostAlive || Tex.Maybe(TreeSheets.Tilt[lostLevel]) is not [.., var look]) return;
        bool carried = lostCarrier.Lives();
        if (carried && lostLift >= ON_BACK) (lostX, lostY) = (CarrierAim.X, CarrierAim.Y);
        lostSr.Enabled = true;
        lostSr.Sprite = look;
        lostSr.FlipX = (carried && lostCarrier.CarryFlip) != X < 0;
        lostSr.Order = carried ? lostCarrier.Band : LOST_ORDER;
        lostSr.Color = Color.White.WithAlpha(1 - Ease.Smooth(lostFade));
        lostSr.Object.LocalPosition = Maths.Round(lostX - X, lostY);
    }

    void CaptureLost(TreeSave s)
    {
        (s.lostAlive, s.lostLevel, s.lostX, s.lostFade) = (lostAlive, lostLevel, lostX, lostFade);
        (s.lostHunts, s.huntCall) = (lostHunts, huntCall);
    }

    void RestoreLost(TreeSave s)
    {
        (lostAlive, lostX, huntCall) = (s.lostAlive, s.lostX, s.huntCall);
        lostLevel = Math.Clamp(s.lostLevel, 0, TOP_LEVEL);
        lostFade = Maths.Clamp01(s.lostFade);
        lostHunts = s.lostHunts < 0 ? HuntNights : s.lostHunts;
        (lostY, lostVy, lostFalling, lostLift, lostCarrier) = (0, 0, false, 1, null);
        (uproot, shake, settleFrom) = (0, 0, -1);
    }
}
