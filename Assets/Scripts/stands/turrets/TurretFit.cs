namespace Tarnwel;

/// <summary>
/// The test stand where a part is fitted into a turret's printer, pixel by pixel. The new place holds for all printers until the
/// program ends; to keep it, it must be written into the code.
/// </summary>
public sealed class TurretFit : TestStand
{
    /// <summary>X of the turret and of the view's middle.</summary>
    const float CENTER_X = 0;

    /// <summary>
    /// Zoom of the view in place of World.BaseZoom: the greater, the closer. The player's own zoom (ZoomCore) still changes it.
    /// </summary>
    const float ZOOM = 2.6f;

    /// <summary>Sorting orders from the turret to the part in front of it.</summary>
    const int IN_FRONT = 16;

    /// <summary>Seconds of digging that free any turret's printer from its heap.</summary>
    const int LONG_ENOUGH = 999;

    Turret turret;
    TurretPart part;

    public override bool AimsBeam => false;

    protected override void SetUp()
    {
        turret = w.New<Turret>(static turret => turret.Init(CENTER_X, side: 1));
        turret.Dig(LONG_ENOUGH);
        w.Turrets.Add(turret);
        part = w.New<TurretPart>(part => part.Init(CENTER_X, turret));
        part.SetBand(turret.Band + IN_FRONT);
        Place();
        Look();
    }

    protected override void PackUp() => (turret, part) = (null, null);

    public override void Tick(float dt)
    {
        Place();
        Look();
    }

    public void Nudge(float dx, float dy) => Seat(TurretPart.Seat + new Vector2(dx, dy));

    /// <summary>Moves the part back to its place in the code.</summary>
    public void Reset() => Seat(TurretPart.SEAT_DEF);

    /// <summary>Moves the part to a place, in pixels from the turret's middle and above the ground.</summary>
    void Seat(Vector2 at)
    {
        TurretPart.Seat = at;
        Place();
    }

    void Look() => w.PlaceCamera(CENTER_X, ZOOM / ZoomCore.Current);

    void Place()
    {
        if (part.Lives() && turret.Lives()) part.Object.Position = TurretPart.Seat + new Vector2(turret.X, 0);
    }
}
