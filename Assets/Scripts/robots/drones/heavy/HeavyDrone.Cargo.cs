namespace Tarnwel;

// The cargo hangs on the ropes as a damped pendulum.
public partial class HeavyDrone
{
    /// <summary>Springs of the ropes up and down, taut and slack, in radians per second, and their damping ratio.</summary>
    const float ROPE_W = 10, ROPE_SLACK_W = 4, ROPE_Z = 0.45f;

    /// <summary>Spring of the swing to the sides, in radians per second, and its damping ratio.</summary>
    const float SWING_W = 1.8f, SWING_Z = 0.2f;

    /// <summary>Pixels that the cargo can swing aside, and that the ropes can stretch.</summary>
    const float CARGO_REACH_X = 8, CARGO_REACH_Y = 3;

    /// <summary>Pixels above a shelf within which the cargo is pulled over the shelf's middle.</summary>
    const float GUIDE_HEIGHT = 40;

    /// <summary>Strongest spring that pulls the cargo over the shelf's middle, in radians per second.</summary>
    const float GUIDE_W = 6;

    /// <summary>Pixels from cargo that was set down at which the flames no longer reach it.</summary>
    const float FLOWN_OFF = 140;

    /// <summary>Rate per second at which the ground takes the cargo's sideways speed.</summary>
    const float CARGO_FRICTION = 8;

    /// <summary>True while the ropes bear the cargo, which only makes the flames bigger. The drone's owner sets this.</summary>
    public bool Loaded;

    /// <summary>
    /// Outline of the cargo, or of the last one that was set down; null for none. The flames flow around it until the drone has
    /// flown off.
    /// </summary>
    DroneJet.Solid cargoSolid;

    /// <summary>Place in the world of the cargo's foot, or where the last one was set down; and the cargo's velocity.</summary>
    Vector2 cargoAt, cargoV;

    /// <summary>Pixels: half the cargo's width, and how far to the right of the drone it hangs while it doesn't swing.</summary>
    float cargoHalf, cargoDx;

    /// <summary>The shelf that cargo can be set down on: its middle, half its width (0 for none) and its height.</summary>
    float shelfX, shelfHalf, shelfY;

    /// <summary>True once all ropes have been hooked to the cargo: from then on it moves with the drone.</summary>
    bool cargoHeld;

    public CargoRopes Ropes { get; } = new();

    /// <summary>Whether every rope holds the cargo.</summary>
    public bool RopesSet => Ropes.Set;

    /// <summary>Whether every rope is back in the drone.</summary>
    public bool RopesIn => Ropes.Stowed;

    /// <summary>The picture of the cargo; null without cargo.</summary>
    public SpriteRenderer CargoR { get; private set; }

    /// <summary>Pixels from the cargo's foot up to the drone's feet while it doesn't swing.</summary>
    public float Hang { get; private set; }

    bool HasCargo => CargoR.Lives();

    /// <summary>
    /// Takes a picture as the drone's cargo. half: half the picture's width. hooks: where the ropes hook onto it, from its place.
    /// front: which ropes are drawn in front of it. solid: its outline, around which the flames flow; null for none.
    /// </summary>
    public void Hook(SpriteRenderer what, float half, Vector2[] hooks, bool[] front, DroneJet.Solid solid)
    {
        Jet.RemoveSolid(cargoSolid);
        (CargoR, cargoHalf, cargoSolid) = (what, half, solid);
        (cargoAt, cargoV, cargoHeld) = (what.Object.Position, default, false);
        Rehang();
        Jet.AddSolid(solid);
        Ropes.Aim(hooks, front, what.Order);
    }

    /// <summary>Lets go of the cargo, without moving it, and reels the ropes in.</summary>
    public void Unhook()
    {
        (CargoR, cargoHeld, Loaded) = (null, false, false);
        Ropes.Release();
    }

    /// <summary>Takes the cargo's present place below the drone as the one to which it swings back.</summary>
    public void Rehang()
    {
        if (HasCargo) (cargoDx, Hang) = (cargoAt.X - pos.X, pos.Y - cargoAt.Y);
    }

    /// <summary>Shoots the ropes down to the cargo, one after another.</summary>
    public void FireRopes() => Ropes.Fire();

    /// <summary>Tells the ropes that the cargo's picture has got another sorting order. They are drawn around it.</summary>
    public void CargoOrder(int order) => Ropes.Reorder(order);

    /// <summary>Half the width, in pixels, of a shelf on which the drone sets its cargo down.</summary>
    internal const float SHELF_HALF = 40;

    /// <summary>Flies off to set the cargo down at a place: on the ground or, if it lies higher, on a narrow shelf.</summary>
    public void CarryTo(Vector2 drop)
    {
        if (drop.Y > 0) CargoShelf(drop.X, SHELF_HALF, drop.Y);
        FlyTo(drop + new Vector2(0, Hang));
    }

    /// <summary>Sets a shelf that the cargo is set down on, instead of the ground, until ClearShelf.</summary>
    public void CargoShelf(float x, float half, float y) => (shelfX, shelfHalf, shelfY) = (x, half, y);

    /// <summary>Forgets the shelf: cargo is set down on the ground again.</summary>
    public void ClearShelf() => shelfHalf = 0;

    bool OverShelf(float x) => Math.Abs(x - shelfX) < shelfHalf;

    void Cargo(float dt)
    {
        if (!HasCargo)
        {
            if (Parked || Math.Abs(pos.X - cargoAt.X) > FLOWN_OFF) Jet.RemoveSolid(cargoSolid);
            return;
        }
        cargoHeld |= RopesSet;
        int steps = CargoRopes.Substeps(dt);
        for (int i = 0; cargoHeld && i < steps; i++) Swing(dt / steps);
        CargoR.Object.Position = cargoAt;
        cargoSolid?.StandAt(cargoAt);
    }

    void Swing(float h)
    {
        var rest = new Vector2(pos.X + cargoDx, pos.Y - Hang);
        float ax = -SWING_W * SWING_W * (cargoAt.X - rest.X) - 2 * SWING_Z * SWING_W * (cargoV.X - vel.X);
        bool overShelf = OverShelf(cargoAt.X), wasAbove = cargoAt.Y >= shelfY;
        if (overShelf)
        {
            float guide = GUIDE_W * Ease.Smooth(1 - (cargoAt.Y - shelfY) / GUIDE_HEIGHT);
            ax -= guide * guide * (cargoAt.X - shelfX) + 2 * guide * cargoV.X;
        }
        float w = cargoAt.Y < rest.Y ? ROPE_W : ROPE_SLACK_W;
        cargoV += h * new Vector2(ax, -2 * ROPE_Z * w * (cargoV.Y - vel.Y) - w * w * (cargoAt.Y - rest.Y));
        cargoAt += h * cargoV;

        if (overShelf && wasAbove && cargoAt.Y < shelfY) (cargoAt.Y, cargoV.Y) = (shelfY, Math.Max(cargoV.Y, 0));
        if (Math.Abs(cargoAt.X - rest.X) > CARGO_REACH_X)
            (cargoAt.X, cargoV.X) = (rest.X + Maths.Side(cargoAt.X - rest.X) * CARGO_REACH_X, vel.X);
        if (cargoAt.Y < rest.Y - CARGO_REACH_Y) (cargoAt.Y, cargoV.Y) = (rest.Y - CARGO_REACH_Y, Math.Max(cargoV.Y, vel.Y));
        if (cargoAt.Y < groundY)
            (cargoAt.Y, cargoV) = (groundY, new(cargoV.X * Maths.Exp(-CARGO_FRICTION * h), Math.Max(cargoV.Y, 0)));
    }
}
