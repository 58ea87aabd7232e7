namespace Tarnwel;

// Gardeners come up through the plinth on a lift and cut themselves a portal into the dome.
public partial class TreeCore
{
    /// <summary>Place of the lift at the bottom, in pixels from the tree's foot: to the right, and up.</summary>
    const float LIFT_AT = -78, LIFT_DROP = -8;

    /// <summary>Pixels by which the lift rises.</summary>
    const float LIFT_RISE = 27;

    /// <summary>Pixels from the tree to the portal's opening, and from there to the middle of its picture.</summary>
    const float DOOR_AT = -44, DOOR_SHIFT = 4;

    /// <summary>Seconds in which the lift comes out, in which it rises, and in which the portal is cut.</summary>
    const float OUT_TIME = 0.7f, UP_TIME = 1.1f, CUT_TIME = 0.9f;

    /// <summary>How far the lift is out, how far it is up, and how far the portal is open, each from 0 to 1.</summary>
    float liftOut, liftUp, portalCut;

    /// <summary>The robot that uses the lift; null for none.</summary>
    public Robot Guest => Robot.HolderOf(Robot.Claim.Lift, this);

    /// <summary>Whether that robot has got on the lift; stays true until it is back on the ground.</summary>
    bool RiderOn => Guest is { liftRider: true };

    /// <summary>Whether the lift is out and waits at the bottom.</summary>
    public bool LiftDown => liftOut >= 1 && liftUp <= 0.01f;

    /// <summary>Whether the lift has arrived at the top.</summary>
    public bool LiftUp => liftUp >= 1;

    /// <summary>Pixels by which the lift has risen.</summary>
    public float LiftY => Ease.Smooth(liftUp) * LIFT_RISE;

    public float LiftX => X + LIFT_AT;

    /// <summary>World x at which the portal opens.</summary>
    public float DoorX => X + DOOR_AT;
    public bool PortalOpen => portalCut >= 1;

    /// <summary>
    /// Whether a gardener is inside, or on the way in or out. No dome is built and no oxygen released then.
    /// </summary>
    public bool Occupied => Guest.Lives() || liftOut > 0.01f || portalCut > 0.01f;

    /// <summary>Puts a gardener who uses the lift back on the ground at once.</summary>
    public void DropGuest()
    {
        if (Guest.Alive() is { } guest) guest.QuitTree();
    }

    /// <summary>Moves the lift and the portal for the gardener who uses them.</summary>
    void Machinery(float dt)
    {
        var guest = Guest.Alive();
        var before = (liftOut, liftUp);
        float cutBefore = portalCut;
        liftOut = Maths.Toward(liftOut, guest != null ? 1 : 0, dt / OUT_TIME);
        liftUp = Maths.Toward(liftUp, guest is { liftRider: true, liftHome: false } ? 1 : 0, dt / UP_TIME);
        portalCut = Maths.Toward(portalCut, guest is { liftCut: true } ? 1 : 0, dt / CUT_TIME);
        if (before != (liftOut, liftUp)) Sfx.Hold(this, "plinth_lift", LiftX);
        if (DomeLevel > 0 && portalCut != cutBefore && cutBefore is <= 0 or >= 1) Sfx.At("dome_door", DoorX);
        DrawLift();
        JoltDome();
    }

    void DrawLift()
    {
        if (!liftSr.Lives()) return;
        liftSr.Enabled = liftOut > 0.01f;
        if (liftSr.Enabled)
        {
            var up = liftUp > 0.01f ? Tex.Maybe("plinth_lift_up") : null;
            var sheet = up ?? Tex.Frames("plinth_lift_out");
            if (sheet.Length > 0) liftSr.Sprite = FrameAt(sheet, up != null ? liftUp : liftOut);
            liftSr.Object.LocalPosition = new(LIFT_AT, LIFT_DROP);
        }
        portalSr.Enabled = portalCut > 0.01f && DomeLevel > 0;
        if (!portalSr.Enabled) return;
        var portal = Tex.Frames("dome_portal");
        if (portal.Length > 0) portalSr.Sprite = FrameAt(portal, portalCut);
        portalSr.Object.LocalPosition = new(DOOR_AT + DOOR_SHIFT, DeckY);
    }
}
