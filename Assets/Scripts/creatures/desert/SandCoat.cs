namespace Tarnwel;

/// <summary>Sand on a robot that a lump of sand has struck: grains crawl along its outline and fall off.</summary>
public sealed partial class SandCoat : Component
{
    struct Grain
    {
        /// <summary>
        /// The grain's cell, and the direction in which it crawls, −1 or 1; 0 for one that runs down the robot's front.
        /// </summary>
        public int X, Y, Side;

        /// <summary>Seconds until the grain's next step.</summary>
        public float Wait;
        public Color32 Color;

        /// <summary>Whether the grain has fallen off the robot.</summary>
        public bool Off;
    }

    /// <summary>Number of grains on the robot's top, and on its front.</summary>
    const int TOP_GRAINS = 110, FRONT_GRAINS = 80;

    /// <summary>Minimum and maximum seconds between a grain's steps.</summary>
    const float STEP_MIN = 0.02f, STEP_MAX = 0.06f;

    /// <summary>Seconds after which all grains fall off.</summary>
    const float HOLD = 2.5f;

    [Lasting(Because.SCRATCH)] static readonly List<SpriteRenderer> layers = [];

    readonly Grain[] grains = new Grain[TOP_GRAINS + FRONT_GRAINS];
    Texture tex;
    float age;
    int order;
    SceneObject owner;

    /// <summary>The lower left corner of the sand's picture, relative to the robot.</summary>
    Vector2 offset;

    /// <summary>Covers a robot with sand that has hit it at a place.</summary>
    public static void On(Robot robot, Vector2 at)
    {
        if (!robot.Lives()) return;
        robot.InkLayers(layers);
        layers.RemoveAll(static layer => !layer.Enabled || !layer.Sprite.Lives());
        if (layers.Count > 0)
        {
            var coat = new SceneObject("SandCoat", robot.Object.Parent).Add<SandCoat>();
            if (!coat.Build(robot.Object, at)) coat.Object.Discard();
        }
        layers.Clear();
    }

    bool Build(SceneObject robot, Vector2 at)
    {
        if (!Trace(out var corner)) return false;
        Strew(at - corner);
        tex = Texture.Painted("sand coat", w, h, static (_, _) => default);
        var sprite = Sprite.Whole(tex, Vector2.Zero);
        OwnedAssets.Hold(Object, sprite, tex);
        order = layers.Max(layer => layer.Order) + 1;
        Object.AddSprite("grains", World.LitMaterial, order, sprite).SortingLayer = layers[0].SortingLayer;
        (Object.Position, owner, offset) = (corner, robot, corner - robot.Position);
        Paint();
        return true;
    }

    protected override void OnFrame()
    {
        float dt = Fx.Dt;
        if (dt <= 0 || tex == null) return;
        age += dt;
        if (owner.Lives()) Object.Position = owner.Position + offset;
        bool holds = owner.Lives() && age <= HOLD, any = false;
        foreach (ref var grain in grains.AsSpan())
        {
            any |= !grain.Off;
            for (grain.Wait -= dt; grain.Wait <= 0 && !grain.Off; grain.Wait += Vary(STEP_MIN, STEP_MAX))
                if (!holds || !Crawl(ref grain)) Drop(ref grain);
        }
        Paint();
        if (!any) Object.Discard();
    }

    /// <summary>Moves a grain a step down, or else along; false when the robot no longer carries it.</summary>
    bool Crawl(ref Grain grain)
    {
        var (x, y, side) = (grain.X, grain.Y, grain.Side);
        if (side == 0 || !Solid(x, y - 1)) y--;
        else if (Solid(x + side, y)) grain.Side = -side;
        else (x, y) = (x + side, Solid(x + side, y - 1) ? y : y - 1);

        // A grain on the front falls off where the front ends, one on the outline where nothing of the robot lies below it.
        if (y < 1 || (side == 0 ? !Solid(x, y) : Free(x, y))) return false;
        (grain.X, grain.Y) = (x, y);
        return true;
    }

    void Drop(ref Grain grain)
    {
        grain.Off = true;
        Motes.Emit(Object.Position + new Vector2(grain.X + 0.5f, grain.Y + 0.5f), new(Vary(-6, 6), Vary(-10, 0)),
            life: Vary(0.35f, 0.6f), grain.Color, size: 1, accel: new(0, -260), drag: 0.3f, order: order, floor: 0);
    }

    void Paint()
    {
        var px = tex.Pixels;
        px.Clear();
        foreach (var grain in grains)
            if (!grain.Off) px[grain.Y * w + grain.X] = grain.Color;
        tex.Apply();
    }
}
