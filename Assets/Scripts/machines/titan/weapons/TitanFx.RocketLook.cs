namespace Tarnwel;

// How a rocket of the titan looks: its body, its flame and a thick trail of soot.
public sealed partial class TitanFx
{
    /// <summary>Pixels between two puffs of a rocket's trail.</summary>
    const float TRAIL_STEP = 4;

    /// <summary>Times per second that three flames are added. A frame longer than 1/60 s has only three.</summary>
    const float FLAMES = 60;

    /// <summary>Length of the rocket, and of its flame, in pixels.</summary>
    const float ROCKET_LEN = 10, FLAME_LEN = 9;

    /// <summary>Share of the trail's puffs that grow large.</summary>
    const float LARGE = 0.12f;

    static readonly Color BODY = new(0.22f, 0.23f, 0.27f), BODY_LIT = new(0.46f, 0.48f, 0.54f);

    /// <summary>Adds the soot and the flames of a frame's flight.</summary>
    /// <param name="from">Place of the rocket in the last frame.</param>
    void Trail(ref Missile r, Vector2 from, float dt)
    {
        Vector2 tail = r.Pos - r.Tan * ROCKET_LEN, back = from - r.Pos;
        float way = back.Length();
        for (r.Carry += way; way > 0.01f && r.Carry >= TRAIL_STEP;)
        {
            r.Carry -= TRAIL_STEP;
            // Most are small and soon gone. What is left of the trail are a few large billows.
            bool large = SharedRandom.Chance(LARGE);
            Add(Kind.Soot, tail + back * Maths.Clamp01(r.Carry / way), new(Vary(-6, 6), Vary(3, 10)),
                life: large ? Vary(1.8f, 2.8f) : Vary(0.3f, 0.6f), r0: 2, r1: large ? Vary(8, 13) : 5);
        }
        for (int i = 0; i < 3; i++)
            if (SharedRandom.Chance(FLAMES * dt))
                Add(Kind.Fire, tail, RandomOffset(14) - r.Tan * Vary(30, 70), life: Vary(0.06f, 0.14f), r0: 2.4f, r1: 0.6f);
    }

    static void DrawRocket(Painter painter, in Missile r)
    {
        Vector2 tail = r.Pos - r.Tan * ROCKET_LEN, side = Across(r.Tan);
        var flame = r.Tan * (-FLAME_LEN * (0.75f + 0.25f * Maths.Sin(60 * r.T + r.Phase)));
        painter.Glow(tail, 16, FIRE[2].WithAlpha(0.55f), ORDER);
        painter.PixelLine(tail, tail + flame, FIRE[2], ORDER + 1, unlit: true);
        painter.PixelLine(tail + side, tail + side + 0.7f * flame, FIRE[1], ORDER + 1, unlit: true);
        painter.PixelLine(tail, tail + 0.45f * flame, FIRE[0], ORDER + 2, unlit: true);
        painter.PixelLine(tail, r.Pos, BODY, ORDER + 3);
        painter.PixelLine(tail + side, r.Pos + side, BODY_LIT, ORDER + 3);
        painter.Rect(Maths.Floor(r.Pos + r.Tan), Vector2.One, BODY_LIT, ORDER + 4);
    }
}
