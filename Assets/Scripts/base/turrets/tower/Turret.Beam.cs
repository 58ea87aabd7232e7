namespace Tarnwel;

// The turret's red aiming beam, the shot's sparks, and the cone in which it can't shoot.
public partial class Turret
{
    /// <summary>Pixels of one piece of the beam.</summary>
    const float BEAM_STEP = 3;

    /// <summary>Pixels below the orb's middle down to which the cone is shown.</summary>
    const float DEAD_LEN = 70;

    /// <summary>Strength up to which the beam, its sparkles and a flash of the cone aren't drawn.</summary>
    const float FAINT = 0.02f;

    /// <summary>Draws the beam: thin and pale when the aim begins, wide and deep red before the shot.</summary>
    void DrawBeam()
    {
        var eye = EyeAt;
        float length = Vector2.Distance(eye, beamTo), opacity = 1 - beamOut, heat = opacity * beamHeat * beamHeat;
        if (length < 1) return;
        int pieces = Math.Clamp(Maths.CeilInt(length / BEAM_STEP), 2, 160);
        var step = (beamTo - eye) / pieces;
        for (int i = 0; i < pieces; i++)
        {
            float strength = opacity * Maths.Clamp01(5 * (beamGrow - (i + 0.5f) / pieces));
            if (strength <= FAINT) break;
            var color = new Color(1 - 0.05f * heat, 0.45f - 0.28f * heat, 0.33f - 0.2f * heat, (0.96f - 0.36f * heat) * strength);
            P.Line(eye + step * i, eye + step * (i + 1), 0.4f + 1.1f * heat, color, ORDER_SHOT - 2, unlit: true);
        }
        DrawSparkles(eye, length, opacity * (0.16f + 0.42f * heat));
    }

    void DrawSparkles(Vector2 eye, float length, float strength)
    {
        var across = new Vector2(eye.Y - beamTo.Y, beamTo.X - eye.X) / length;
        int count = Math.Clamp(Maths.RoundInt(length), 6, 220);
        for (int i = 0; i < count; i++)
        {
            // The prime scatters the sparkles: up to two pixels beside the beam.
            float along = (i + 0.5f) / count, off = 7919 * i % 5 - 2;
            if (along > beamGrow) break;
            float alpha = strength * (0.45f + 0.55f * Maths.Sin(1.7f * i + 9 * Now)) * (1 - 0.18f * Math.Abs(off));
            var at = Maths.Round(Maths.Lerp(eye, beamTo, along) + across * off);
            if (alpha > FAINT) Speck(at, new(1, 0.22f, 0.16f, alpha), ORDER_SHOT - 3, unlit: true);
        }
    }

    /// <summary>
    /// Shows the cone in which the turret can't shoot, in three short flashes, and again while all creatures in range are in it.
    /// </summary>
    void DrawDead(float dt)
    {
        // Seconds from flash to flash, a third of DEAD_SHOW, and the share of them that is lit.
        const float BLINK = 0.3f, LIT_SHARE = 0.45f;
        // Pixels below the orb's middle at which the cone begins, and the share of its length in which every other row is dim.
        const float FIRST_ROW = TurretOrb.ORB_MID + 1, DOTTED = 0.3f;
        if (deadT <= 0) return;
        deadT -= dt;
        float phase = (DEAD_SHOW - deadT) % BLINK / BLINK, strength = Maths.Sin(Maths.PI * phase / LIT_SHARE);
        if (Orb is not { Seated: true } || phase >= LIT_SHARE || strength <= FAINT) return;
        var apex = Orb.Middle;
        float spread = Maths.Tan(HalfDeadAngle);
        for (float h = FIRST_ROW; h <= DEAD_LEN && apex.Y - h >= Pos.Y - 2; h++)
        {
            float down = Maths.Share(FIRST_ROW, DEAD_LEN, h);
            float alpha = (1 - down) * 0.24f * strength * Maths.Clamp01(down / DOTTED);
            if (alpha <= 0.01f) continue;
            if (down < DOTTED && h % 2 == 0) alpha *= 0.35f;
            P.Rect(apex - new Vector2(h * spread, h), new(Math.Max(1, Maths.Round(2 * h * spread)), 1),
                new(1, 0.22f, 0.18f, alpha), ORDER_SHOT - 3, unlit: true);
        }
    }

    static void MuzzleBurst(Vector2 eye, Vector2 dir)
    {
        const int SPARKS = 14, RING = 12;
        for (int i = 0; i < SPARKS; i++)
        {
            var way = TurretBolt.Heading(default, dir + Vary(-0.35f, 0.35f) * new Vector2(-dir.Y, dir.X));
            Motes.Emit(eye + 3 * dir, way * Vary(90, 240), Vary(0.12f, 0.3f), new(1, 0.7f, 0.45f), size: 1, Motes.Look.Glow,
                drag: 7, order: ORDER_SHOT + 1, unlit: true);
        }
        for (int i = 0; i < RING; i++)
            Motes.Emit(eye, Maths.Direction(i * 2 * Maths.PI / RING) * Vary(45, 75), Vary(0.18f, 0.32f), new(1, 0.3f, 0.24f),
                size: 1, Motes.Look.Glow, drag: 9, order: ORDER_SHOT, unlit: true);
        P.Glow(eye, 26, new(1, 0.55f, 0.35f, 0.55f), ORDER_SHOT - 1);
        P.Glow(eye + 8 * dir, 16, new(1, 0.4f, 0.26f, 0.35f), ORDER_SHOT - 1);
    }
}
