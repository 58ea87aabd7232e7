namespace Tarnwel;

/// <summary>The creature that a player is for some seconds after a trip from an outpost's portal; his hidden walker goes along.</summary>
public sealed class PortalPuppet : Component
{
    /// <summary>Pixels per second squared by which the creature speeds up.</summary>
    const float ACCEL = 600;

    /// <summary>Pixels per second up to which the creature counts as standing.</summary>
    const float MOVING = 1;

    /// <summary>Number of frames of a strip whose last frame is the standing figure.</summary>
    const int WITH_STAND = 9;

    // These three are for an alien only.
    readonly List<SpriteRenderer> rigLayers = [];
    Rig rig;
    AlienParts.Part chassis;

    // These are set for a beast only.
    BeastParts.Gear gear;
    SpriteRenderer sr;
    Sprite[] walk;

    /// <summary>Frames of the walk that have been played, with fractions.</summary>
    float animT;

    public PortalForms.Form Form { get; private set; }
    public float Vx { get; private set; }
    public int Facing { get; private set; } = 1;
    public float X => Object.Position.X;

    /// <summary>Half the width of the body in pixels; 0 while nothing of it is shown.</summary>
    public float HalfWidth => (rig != null ? rig.Box(legs: false) : Tex.InkRect(sr))?.W / 2 ?? 0;
    public float Speed => rig != null ? chassis.Speed : Form.Beast.Speed(gear);

    public bool Visible
    {
        set
        {
            if (rig != null) rig.Visible = value;
            else sr.Enabled = value;
        }
    }

    public static PortalPuppet Make(SceneObject parent, PortalForms.Form form, float x, int facing, int order)
    {
        var puppet = new SceneObject("PortalPuppet", parent) { Position = new(x, 0) }.Add<PortalPuppet>();
        (puppet.Form, puppet.Facing) = (form, facing < 0 ? -1 : 1);
        if (form.Alien != null) puppet.MakeAlien(form.Alien, order);
        else puppet.MakeBeast(form.Beast, order);
        return puppet;
    }

    /// <summary>Adds the creature's visible pictures to the list.</summary>
    public void Layers(List<SpriteRenderer> into)
    {
        if (rig == null)
        {
            if (sr.Enabled) into.Add(sr);
            return;
        }
        // The rig empties the list that it gets.
        rig.AllLayers(rigLayers);
        into.AddRange(rigLayers);
    }

    /// <summary>Moves the creature in a direction: −1, 0 or 1.</summary>
    public void Step(float dt, int dir)
    {
        Vx = Maths.Toward(Vx, Speed * dir, ACCEL * dt);
        float wanted = X + Vx * dt, inWorld = World.I.Alive()?.HoldX(wanted) ?? wanted;
        float held = Water.Hold(X, inWorld, flies: false, Water.ROBOT_SHORE_KEEP);
        if (held != wanted) Vx = 0;
        Object.Position = new(held, 0);
        if (dir != 0) Facing = Math.Sign(dir);
        if (rig != null) MoveAlien(dt, Math.Abs(Vx));
        else MoveBeast(dt, Math.Abs(Vx));
    }

    void MakeAlien(AlienParts.Kind kind, int order)
    {
        var body = kind.Bodies[Dice.Range(0, kind.Bodies.Count)];
        chassis = kind.Chassis[Dice.Range(0, kind.Chassis.Count)];
        rig = new(Object, World.LitMaterial, order);
        rig.Assemble(kind.Head, body.Sheet, chassis.Sheet, kind.BodyMount, kind.HeadMount);
        rig.Facing = Facing;
    }

    void MakeBeast(BeastParts.Kind kind, int order)
    {
        gear = kind.Gears.Count > 0 ? kind.Gears[Dice.Range(0, kind.Gears.Count)] : null;
        walk = Tex.Frames(kind.Sheet(gear, kind.Walk));
        sr = Object.AddSprite("sprite", World.LitMaterial, order, Tex.Pick(walk, 0));
    }

    void MoveAlien(float dt, float speed)
    {
        rig.Facing = Facing;
        if (speed <= MOVING) rig.Idle(live: true);
        else rig.Walk(dt, chassis.Stride > 0 ? World.CapStepFps(speed * rig.WalkCycle / chassis.Stride) : Form.Alien.Fps);
    }

    void MoveBeast(float dt, float speed)
    {
        sr.FlipX = Form.Beast.Mirror ? Facing > 0 : Facing < 0;
        int cycle = walk.Length == WITH_STAND ? WITH_STAND - 1 : walk.Length;
        if (speed > MOVING && cycle > 0) sr.Sprite = walk[(int)(animT += Form.Beast.ViewFps * dt) % cycle];
        else if (cycle < walk.Length) sr.Sprite = walk[cycle];
    }
}
