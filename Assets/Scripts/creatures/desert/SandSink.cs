namespace Tarnwel;

/// <summary>How deep a machine has sunk into soft sand. It sinks while it stands and digs itself out as it moves.</summary>
public sealed partial class SandSink
{
    /// <summary>Share of the sinking rate that is left at the bottom.</summary>
    const float BOTTOM_RATE = 0.35f;

    /// <summary>Minimum share of a machine's speed that the sand leaves, whatever the settings say.</summary>
    const float LEAST_SPEED = 0.05f;

    /// <summary>Minimum value that is used of the setting that bends the loss of speed.</summary>
    const float LEAST_CURVE = 0.05f;

    /// <summary>Depth in pixels from which on the machine's feet show through the sand.</summary>
    const float GHOST_DEPTH = 0.05f;

    /// <summary>Opacity of sunk parts: sand covers them only thinly, and a walker's layers lie over each other.</summary>
    const float GHOST_ALPHA = 0.35f;

    readonly List<(SpriteRenderer Part, SpriteRenderer Ghost)> ghosts = [];
    bool ghostsOn;

    /// <summary>Greatest depth in pixels to which the machine can sink; 0 if the ground is firm or its chassis doesn't sink.</summary>
    float max;

    /// <summary>Pixels by which the machine has sunk.</summary>
    public float Depth { get; private set; }
    public bool Mired => Depth > 0;

    /// <summary>True in the frame in which the machine has dug itself out of sand that can still hold it.</summary>
    public bool BrokeFree { get; private set; }

    /// <summary>Whether the machine's legs or wheels churn the sand.</summary>
    public bool Slipping { get; private set; }

    /// <summary>How deep the machine has sunk, from 0 at the surface to 1 at the bottom.</summary>
    public float Share => Depth / Floor;

    /// <summary>Depth in pixels that counts as the bottom: where the machine is, if "max" has become smaller than that.</summary>
    float Floor => Math.Max(Math.Max(max, Depth), 0.01f);

    /// <summary>Share of the machine's speed that the sand leaves.</summary>
    public float SpeedK
    {
        get
        {
            if (!Mired) return 1;
            var gait = GameConfig.I.gait;
            float held = Maths.Pow(Share, Math.Max(LEAST_CURVE, gait.sandCurve));
            return Math.Max(LEAST_SPEED, Maths.Lerp(gait.sandEdgeSpeed, 1 - gait.sandSlow, held));
        }
    }

    /// <summary>Returns how fast the legs go for a speed over the ground.</summary>
    public float Churn(float speed) => speed / SpeedK;

    /// <summary>Lets the machine sink while it stands, and rise while it moves or "max" is 0.</summary>
    public void Step(float dt, bool moving, float max)
    {
        var gait = GameConfig.I.gait;
        bool wasMired = Mired;
        this.max = max;
        if (max <= 0 || moving) Depth = Maths.Toward(Depth, 0, gait.sandClimb * dt);
        else Depth = Maths.Toward(Depth, max, gait.sandSink * dt * Maths.Lerp(BOTTOM_RATE, 1, (max - Depth) / max));
        Slipping = Mired && moving;
        BrokeFree = moving && wasMired && !Mired && max > 0;
        burstFx |= BrokeFree;
    }

    /// <summary>Frees the machine at once, and hides what was seen of it through the sand.</summary>
    public void Reset()
    {
        (Depth, Slipping, BrokeFree, burstFx) = (0, false, false, false);
        Ghost([]);
    }

    /// <summary>Shows the parts through the sand while they are sunk in it, and hides them once they are out.</summary>
    public void Ghost(IReadOnlyList<SpriteRenderer> parts)
    {
        bool sunk = Depth > GHOST_DEPTH;
        if (!sunk && !ghostsOn) return;
        ghostsOn = sunk;
        // A machine that was refitted has new parts.
        if (ghosts.Exists(static pair => !pair.Ghost.Lives())) DropGhosts();
        if (sunk && ghosts.Count == 0) MakeGhosts(parts);
        if (sunk) UnderLook.Tick();
        foreach (var (part, ghost) in ghosts)
        {
            ghost.Enabled = sunk && part.Enabled && part.Object.ActiveInTree;
            if (ghost.Enabled) (ghost.Sprite, ghost.FlipX, ghost.FlipY) = (part.Sprite, part.FlipX, part.FlipY);
        }
    }

    void MakeGhosts(IReadOnlyList<SpriteRenderer> parts)
    {
        foreach (var part in parts)
        {
            if (!part.Lives()) continue;
            var ghost = part.Object.AddSprite("sand_ghost", order: Entity.ORDER_UNDERGROUND);
            UnderLook.Apply(ghost);
            ghost.Color = Color.White.WithAlpha(GHOST_ALPHA);
            ghosts.Add((part, ghost));
        }
    }

    public void DropGhosts()
    {
        foreach (var (_, ghost) in ghosts)
            if (ghost.Lives()) ghost.Object.Discard();
        ghosts.Clear();
    }
}
