namespace Tarnwel;

/// <summary>The planner's screen shows by ghosts where turrets could stand, and crosses out walls that found no place.</summary>
sealed class TurretGhosts(World w)
{
    /// <summary>Opacity of what found no place.</summary>
    const float SKIPPED_ALPHA = 0.45f;

    /// <summary>Pixels from a skipped wall and its turret to the edge of the cross over them.</summary>
    const float CROSS_EDGE = 2;

    /// <summary>Pixels from a stop within which a turret counts as standing there.</summary>
    const float AT_STOP = World.TURRET_HALF + 2;

    /// <summary>Height of the cross in pixels.</summary>
    const int CROSS_H = 120;

    const int GHOST_ORDER = Entity.BAND_BUILDING, CROSS_ORDER = GHOST_ORDER + Entity.BAND - 1;

    static readonly Color32 CROSS_RED = new(235, 40, 40, 255);
    static readonly string[] STAGES = ["turret_stage1", "turret_stage2", "turret_stage3"];

    readonly List<SceneObject> turretGhosts = [];

    [Lasting(Because.ASSET)] static readonly Dictionary<(int w, int h), Sprite> crosses = [];

    /// <summary>Shows the ghosts at up-to-date places, or removes them.</summary>
    public void ShowTurretGhosts(bool on)
    {
        foreach (var ghost in turretGhosts) ghost.Discard();
        turretGhosts.Clear();
        if (!on) return;
        foreach (float stop in w.TurretStops())
            if (!CrystalReasons.AnyTouches(w.Turrets, stop, stop, AT_STOP)) TurretGhost(stop, Color.White);
        for (int side = -1; side <= 1; side += 2)
            foreach (float slot in World.SkippedWalls(side)) SkippedWall(slot, side);
    }

    /// <summary>Shows a wall that found no place, and its turret, faintly and under a cross.</summary>
    /// <param name="slot">Pixels from the base to the wall.</param>
    void SkippedWall(float slot, int side)
    {
        float wall = World.WallSpot(slot * side), stop = World.TurretStop(slot, side);
        var faint = Color.White.WithAlpha(SKIPPED_ALPHA);
        if (Tex.Maybe("wall") is [_, var built, ..])
        {
            var picture = Put(Ghost("SkippedWall", wall), built, y: 0, GHOST_ORDER, faint);
            picture.FlipX = side < 0;
        }
        TurretGhost(stop, faint);

        const float EDGE = World.TURRET_HALF + CROSS_EDGE;
        float left = Math.Min(wall, stop) - EDGE, right = Math.Max(wall, stop) + EDGE;
        Put(Ghost("SkippedCross", left), CrossSprite(Maths.RoundInt(right - left), CROSS_H), y: 0, CROSS_ORDER, Color.White);
    }

    /// <summary>Hides or shows again the ghosts that are there.</summary>
    public void SetActive(bool shown)
    {
        foreach (var ghost in turretGhosts) ghost.Active = shown;
    }

    SceneObject Ghost(string name, float x)
    {
        var ghost = new SceneObject(name, w.Stage) { Position = new(Maths.Round(x), 0) };
        turretGhosts.Add(ghost);
        return ghost;
    }

    /// <summary>Shows a finished turret, part on part.</summary>
    void TurretGhost(float x, Color tint)
    {
        var ghost = Ghost("TurretGhost", x);
        float bottom = 0;
        foreach (string stage in STAGES)
        {
            if (Tex.Maybe(stage) is not [var part, ..]) continue;
            if (stage == STAGES[^1])
                foreach (string orb in (string[])["turret_orb", "turret_eye_aim"])
                    if (Tex.Maybe(orb) is [var eye, ..]) Put(ghost, eye, bottom + Turret.ORB_IN_TIER, GHOST_ORDER - 1, tint);
            Put(ghost, part, bottom, GHOST_ORDER, tint);
            bottom += part.Rect.H;
        }
    }

    static SpriteRenderer Put(SceneObject ghost, Sprite sprite, float y, int order, Color tint)
    {
        var picture = ghost.AddSprite(sprite.Name, World.LitMaterial, order, sprite, new(0, y));
        picture.Color = tint;
        return picture;
    }

    /// <summary>A picture of two lines from corner to corner, two pixels wide.</summary>
    static Sprite CrossSprite(int w, int h)
    {
        if (crosses.TryGetValue((w, h), out var known) && known.Lives()) return known;
        var picture = new Texture(w, h) { Name = "cross" };
        int steps = Math.Max(w, h);
        for (int i = 0; i < steps; i++)
        {
            float share = i / (float)Math.Max(1, steps - 1);
            int x = Maths.RoundInt((w - 1) * share), y = Maths.RoundInt((h - 1) * share), next = Math.Min(x + 1, w - 1);
            picture[x, y] = picture[next, y] = picture[x, h - 1 - y] = picture[next, h - 1 - y] = CROSS_RED;
        }
        picture.Apply();
        return crosses[(w, h)] = Sprite.Whole(picture, default);
    }
}
