namespace Tarnwel;

// How the backpack sits on its carrier and feels the steps.
public sealed partial class Backpack
{
    /// <summary>Seconds over which the carrier's way is smoothed.</summary>
    const float CARRY_SMOOTH = 0.08f;

    /// <summary>Pixels per frame beyond which the carrier counts as put elsewhere. The grains don't feel that.</summary>
    const float CARRY_JUMP = 48;

    /// <summary>Whether the grains are spared when the carrier is put elsewhere; a test turns that off.</summary>
    [Lasting(Because.TOOL)]
    public static bool JumpGuard = true;

    int facing = 1;

    /// <summary>Sorting order of the backpack's lowest layer.</summary>
    int order;

    /// <summary>Opacity, 0 to 1.</summary>
    float fade = 1;

    /// <summary>True once the carrier's place is known.</summary>
    bool carried;

    /// <summary>The carrier's place and speed, smoothed, and its last real place.</summary>
    Vector2 carryAt, carryVel, carryLast;

    /// <summary>
    /// Shaking of an empty backpack. rattle: its strength, from 1 down to 0. rattlePhase: number of swings since it began, with a
    /// fraction. rattleSide: side of the first swing, 1 right, −1 left.
    /// </summary>
    float rattle, rattlePhase;
    int rattleSide = 1;

    readonly List<SpriteRenderer> layerBuf = [];

    public SceneObject Transform => root;
    public int Facing => facing;

    /// <summary>Lower left corner of the canvas in the world.</summary>
    public Vector2 Corner => root.Position;

    /// <summary>Puts the backpack onto its carrier.</summary>
    /// <param name="seat">Where the shape's pivot goes, relative to the carrier; rounded to whole pixels.</param>
    /// <param name="lift">Pixels by which a new backpack still hangs above that place; 0 once it has settled.</param>
    public void Ride(SceneObject carrier, Vector2 seat, int face, float lift)
    {
        facing = Maths.Side(face);
        float x = Maths.Round(PivotLeft(seat.X)) + RattleOffset(), y = Maths.Round(seat.Y - oy - Shape.Pivot.Y);
        root.Position = carrier.Position + new Vector2(x, y + lift);
        root.Z = carrier.Z;
    }

    /// <summary>Returns the left edge of the canvas for a pivot at x.</summary>
    public float PivotLeft(float x) =>
        facing > 0 ? x - Sim.W - ox + Shape.Pivot.X : x - (cw - pw - ox) - Shape.Pivot.X;

    /// <summary>Keeps the backpack in front of the carrier's body, and as opaque as that.</summary>
    /// <param name="bodyOrder">Sorting order of the carrier's body.</param>
    public void Follow(int bodyOrder, float alpha)
    {
        int onBack = PackSaddle.OnBack(bodyOrder);
        if (order != onBack) SetOrder(onBack);
        alpha = Maths.Clamp01(alpha);
        if (Maths.Near(alpha, fade)) return;
        fade = alpha;
        var color = Color.White.WithAlpha(fade);
        core.Picture.Color = fx.Picture.Color = shell.Picture.Color = nozzle.Picture.Color = color;
        foreach (var grain in views) grain.Main.Color = color;
        TintCover();
    }

    public void SetOrder(int sortOrder)
    {
        order = sortOrder;
        SetOrder(core);
        SetOrder(fx);
        SetOrder(shell);
        SetOrder(cover);
        SetOrder(nozzle);
        foreach (var grain in views) grain.Main.Order = order + 1;
    }

    void SetOrder(Layer layer) => layer.Picture.Order = order + layer.Above;

    /// <summary>Tells the grains where the carrier is now: they stay behind when it starts, and hop with its steps.</summary>
    public void Carry(float dt, Vector2 carrier, int face)
    {
        if (dt <= 0) return;
        bool jumped = JumpGuard && (carrier - carryLast).LengthSquared() > CARRY_JUMP * CARRY_JUMP;
        carryLast = carrier;
        if (!carried || jumped)
        {
            carried = true;
            (carryAt, carryVel) = (carrier, default);
            return;
        }
        var at = carryAt + (carrier - carryAt) * Ease.Approach(dt / CARRY_SMOOTH);
        var v = (at - carryAt) / dt;
        var change = v - carryVel;
        (carryAt, carryVel) = (at, v);
        var cfg = GameConfig.I.pack;
        Sim.Kick(new(change.X * (face < 0 ? cfg.inertia : -cfg.inertia), -change.Y * cfg.stepShake));
    }

    /// <summary>Changes the speed of all grains by dv, in pixels per second.</summary>
    public void Shake(Vector2 dv) => Sim.Kick(dv);

    /// <summary>Shakes the backpack because it is empty, every time to the other side first.</summary>
    public void Rattle()
    {
        var cfg = GameConfig.I.pack;
        if (cfg.emptyShake <= 0) return;
        if (rattle <= 0)
        {
            rattlePhase = 0;
            rattleSide = -rattleSide;
        }
        rattle = 1;
        used = true;
        Sim.Kick(new(-facing * rattleSide * 2 * Maths.PI * cfg.emptyShake * cfg.emptyShakeRate * cfg.inertia, 0));
    }

    /// <summary>Pixels by which an empty backpack is shaken to the right now; below 0 to the left.</summary>
    public int RattleOffset()
    {
        if (rattle <= 0) return 0;
        float swing = rattle * rattle * GameConfig.I.pack.emptyShake * rattleSide;
        return Maths.RoundInt(swing * Maths.Sin(2 * Maths.PI * rattlePhase));
    }

    /// <summary>Turns a point of the cavity into one of the canvas.</summary>
    public Vector2 CanvasPoint(Vector2 p) => new(facing < 1 ? cw - ox - p.X : p.X + ox, p.Y + oy);

    /// <summary>Turns a point of the canvas into one of the cavity.</summary>
    public Vector2 CavityPoint(Vector2 c) => new(facing < 1 ? cw - ox - c.X : c.X - ox, c.Y - oy);

    /// <summary>Adds all pictures of the backpack that are shown to the list.</summary>
    public void Layers(List<SpriteRenderer> into)
    {
        root.GetAll(layerBuf);
        foreach (var r in layerBuf)
            if (r.Enabled && r.Sprite.Lives()) into.Add(r);
        layerBuf.Clear();
    }
}
