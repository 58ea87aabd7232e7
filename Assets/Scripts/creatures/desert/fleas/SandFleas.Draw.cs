namespace Tarnwel;

// Which picture each flea shows, above the ground and below it.
public sealed partial class SandFleas
{
    /// <summary>Pixels that a flea walks in one walk cycle.</summary>
    const int STRIDE = 8;

    /// <summary>Number of frames in one walk cycle.</summary>
    const int WALK_LOOP = 8;

    /// <summary>Index of the frame that shows a standing flea. It follows those of the walk cycle.</summary>
    const int STOP_FRAME = WALK_LOOP;

    /// <summary>Seconds after its last step from which a flea is shown standing.</summary>
    const float STOP_AFTER = 0.12f;

    /// <summary>First frame of each part of the jump, and the number of all frames.</summary>
    const int AIR_FIRST = 4, RECOIL_FIRST = 8, LAND_FIRST = 13, JUMP_FRAMES = 16;

    /// <summary>Pixels below the ground at which a buried flea walks. Pictures of diving and emerging reach down to there.</summary>
    const float DEPTH = 16;

    static readonly Color HURT = new(1, 0.55f, 0.55f);
    static readonly Color SAND = new Color32(222, 196, 148, 255), SAND_DARK = new Color32(170, 136, 98, 255);

    Sprite[] walkSheet, diveSheet, emergeSheet, jumpSheet, diveGhosts, emergeGhosts;

    void LoadSheets()
    {
        (walkSheet, jumpSheet) = (Tex.Frames("sandflea_walk"), Tex.Frames("sandflea_jump"));
        (diveSheet, diveGhosts) = (Tex.Frames("sandflea_dive"), Tex.Frames("sandflea_dive_ghost"));
        (emergeSheet, emergeGhosts) = (Tex.Frames("sandflea_emerge"), Tex.Frames("sandflea_emerge_ghost"));
    }

    protected override void Animate(float dt)
    {
        foreach (var flea in fleas)
        {
            if (!flea.Alive) continue;
            Tend(flea, dt);
            Stride(flea, dt);
            Draw(flea);
        }
        // While the swarm hunts, Hunt sets it again in every frame.
        lurk = false;
    }

    void Stride(Flea flea, float dt)
    {
        float moved = Math.Abs(WorldX(flea) - flea.LastX);
        flea.LastX = WorldX(flea);
        if (flea.Act is not (Act.Walk or Act.Under)) return;
        flea.Phase = (flea.Phase + World.CapStepFps(moved / Math.Max(dt, 0.0001f) * WALK_LOOP / STRIDE) * dt) % WALK_LOOP;
        flea.Still = moved < 0.01f ? flea.Still + dt : 0;
    }

    void Draw(Flea flea)
    {
        var (sheet, frame) = Pose(flea);
        var (body, ghost) = (flea.Body, flea.Ghost);
        (body.Enabled, body.Sprite, body.FlipX) = (flea.Act != Act.Under, Picture(sheet, frame), flea.Dir < 0);
        body.Object.LocalPosition = new(flea.Off, flea.Y);

        // The creature's own sprite, which one of the fleas wears, gets its colour elsewhere.
        if (body != Spr) body.Color = Color.White;

        var below = flea.Act switch { Act.Dive => diveGhosts, Act.Emerge => emergeGhosts, Act.Under => walkSheet, _ => null };
        ghost.Enabled = below != null;
        if (below == null) return;
        (ghost.Sprite, ghost.FlipX) = (Picture(below, frame), body.FlipX);
        ghost.Object.LocalPosition = new(flea.Off, -DEPTH);
        UnderLook.Tick();
    }

    (Sprite[] Sheet, int Frame) Pose(Flea flea) => flea.Act switch
    {
        Act.Dive => (diveSheet, Step(0, diveSheet.Length, flea.T / DIVE_TIME)),
        Act.Emerge => (emergeSheet, Step(0, emergeSheet.Length, flea.T / EMERGE_TIME)),
        Act.Crouch => (jumpSheet, Step(0, AIR_FIRST, flea.T / CROUCH_TIME)),
        // Vy falls from LUNGE_UP to −LUNGE_UP in a leap.
        Act.Air => (jumpSheet, Step(AIR_FIRST, RECOIL_FIRST, (1 - flea.Vy / LUNGE_UP) / 2)),
        Act.Recoil => (jumpSheet, Step(RECOIL_FIRST, LAND_FIRST, flea.T / (2 * RECOIL_UP / GRAVITY))),
        Act.Land => (jumpSheet, Step(LAND_FIRST, JUMP_FRAMES, flea.T / LAND_TIME)),
        _ => (walkSheet, flea.Still > STOP_AFTER ? STOP_FRAME : (int)flea.Phase),
    };

    /// <summary>Returns the frame at a share of those from "first" up to "end", which is not one of them.</summary>
    static int Step(int first, int end, float k) => Math.Min(first + (int)(Maths.Clamp01(k) * (end - first)), end - 1);

    static Sprite Picture(Sprite[] sheet, int frame) => sheet.Length > 0 ? sheet[Math.Min(frame, sheet.Length - 1)] : null;

    protected override void OnLate()
    {
        foreach (var flea in fleas)
            if (flea is { Alive: true, Flash: > 0 }) flea.Body.Color = Color.Lerp(flea.Body.Color, HURT, flea.Flash);
    }

    /// <summary>Throws up a grain now and then, by which a buried flea gives itself away.</summary>
    void StirSand(Flea flea, float dt)
    {
        if (SharedRandom.Chance(4 * dt)) Grain(WorldX(flea) + Vary(-3, 3), 0.5f, new(Vary(-4, 4), Vary(8, 18)), 0.25f);
    }

    void Grain(float x, float y, Vector2 vel, float life) =>
        Motes.Emit(new(x, y), vel, life, SharedRandom.Chance(0.5f) ? SAND : SAND_DARK, size: 1,
            accel: new(0, -180), order: Band + L_MAIN + 1);
}
