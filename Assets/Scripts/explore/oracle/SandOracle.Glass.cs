namespace Tarnwel;

// How an hourglass, called a glass here, cracks from where the ray of the oracle's eye hits it, and bursts.
public sealed partial class SandOracle
{
    /// <summary>Alpha above which a pixel is glass.</summary>
    const int GLASS_ALPHA = 30;

    /// <summary>Number of cracks in a glass.</summary>
    const int CRACKS = 9;

    /// <summary>Shards and sparkling motes of a burst.</summary>
    const int SHARDS = 70, BURST_MOTES = 14;

    /// <summary>Motes of dust under the stone above the eye, when that comes down.</summary>
    const int APEX_MOTES = 18;

    /// <summary>Pixels of one step of a crack, and seconds that it takes.</summary>
    const float CRACK_STEP = 1.4f, CRACK_DELAY = 0.045f;

    /// <summary>Seconds of the flash after a burst.</summary>
    const float BURST_FLASH = 0.35f;
    static readonly Color SAND_DUST = new Color32(210, 164, 98);

    /// <summary>For each glass the pixels of its cracks, and the seconds after which each is seen.</summary>
    readonly List<(Vector2 At, float Delay)>[] cracks = new List<(Vector2, float)>[GLASSES];
    readonly bool[] broken = new bool[GLASSES];

    /// <summary>The pixels of a glass's picture that are glass.</summary>
    bool[] glassMask;

    /// <summary>Width and height of a glass's picture.</summary>
    int gw, gh;

    /// <summary>Place on a glass's picture that the eye's ray hits.</summary>
    Vector2 HitLocal => new(gw * 0.5f, gh * 0.75f);
    Vector2 GlassMid(int i) => GlassCorner(i) + new Vector2(gw, gh) / 2;

    void MakeGlassMask() => glassMask = [.. Tex.Pixels(flipGlass[0], out gw, out gh).Select(pixel => pixel.A > GLASS_ALPHA)];

    bool InGlass(Vector2 at) => at.X >= 0 && at.Y >= 0 && at.X < gw && at.Y < gh && glassMask[(int)at.X + gw * (int)at.Y];

    /// <summary>
    /// Returns the pixels of cracks that run from the hit to all sides, and the seconds after which each is seen.
    /// </summary>
    List<(Vector2, float)> Cracks()
    {
        // Most radians by which a crack turns at each step, and in a sudden kink.
        const float WANDER = 0.45f, KINK = 0.9f;

        // The odds of a kink at each step.
        const float KINK_CHANCE = 0.12f;
        List<(Vector2, float)> points = [];
        for (int k = 0; k < CRACKS; k++)
        {
            var (at, way, steps) = (HitLocal, TURN * k / CRACKS + FxVary(-0.3f, 0.3f), fx.Next(8, 22));
            for (int step = 0; step < steps; step++)
            {
                way += FxVary(-WANDER, WANDER);
                at += CRACK_STEP * Maths.Direction(way);
                if (!InGlass(at)) break;
                points.Add((Maths.Floor(at), step * CRACK_DELAY));
                if (FxVary(0, 1) < KINK_CHANCE) way += FxVary(0, 1) < 0.5f ? -KINK : KINK;
            }
        }
        return points;
    }

    /// <summary>Draws the cracks in a glass under the ray, and then lets it burst.</summary>
    /// <param name="d">Seconds since the eye's shot.</param>
    void Shatter(int i, float d)
    {
        if (d >= H_BURST && !broken[i]) Burst(i);
        if (broken[i])
        {
            float flash = 1 - (d - H_BURST) / BURST_FLASH;
            if (flash > 0) P.Glow(GlassMid(i), 26, Color.White.WithAlpha(0.55f * flash), Band + L_OVER_GLASS);
            return;
        }
        float cracking = d - H_CRACK;
        foreach (var (at, delay) in cracks[i])
            if (delay <= cracking) P.Rect(GlassCorner(i) + at, Vector2.One, Color.White.WithAlpha(0.95f), Band + L_OVER_GLASS);
        float strain = cracking * 0.07f * (0.5f + 0.5f * Maths.Sin(40 * Now)) + 0.04f;
        P.Glow(GlassMid(i), 18, TEAL_HI.WithAlpha(strain), Band + L_OVER_GLASS);
    }

    /// <summary>Lets glass i burst. Its shards keep that number as their Clock.</summary>
    void Burst(int i)
    {
        broken[i] = true;
        var hit = GlassCorner(i) + HitLocal;
        Sfx.At("oracle_glass_burst", hit.X, hit.Y);
        World.I.Shake(amp: 0.6f, time: 0.3f, hit.X, swell: false);
        int[] pixels = [.. Enumerable.Range(0, glassMask.Length).Where(k => glassMask[k])];
        for (int k = 0; k < SHARDS && pixels.Length > 0; k++)
        {
            var (y, x) = Math.DivRem(pixels[fx.Next(pixels.Length)], gw);
            var at = GlassCorner(i) + new Vector2(x + 0.5f, y + 0.5f);
            var away = (at - hit) / Math.Max((at - hit).Length(), 0.01f) * FxVary(25, 80);
            var speed = new Vector2(away.X + FxVary(-10, 10), away.Y * 0.6f + FxVary(10, 50));
            shards.Add(new()
            {
                P = at, V = speed, Life = FxVary(4, 6), Spin = FxVary(6, 16), Big = FxVary(0, 1) < 0.55f, Clock = i,
            });
        }
        for (int k = 0; k < BURST_MOTES; k++)
            Motes.Emit(GlassMid(i), FxVary(18, 36) * Around(default, 2.4f * k, rx: 1, ry: 0.8f), life: FxVary(0.8f, 1.2f),
                Color.White, size: 1, accel: Up(-40), twinkle: 10, order: Band + L_OVER_GLASS, unlit: true);
    }

    /// <summary>Blows up dust where the stone above the eye comes down.</summary>
    void ApexDust()
    {
        var seat = body.Position + Up(SandOracleKit.ApexY - APEX_DROP);
        for (int i = 0; i < APEX_MOTES; i++)
        {
            int side = i % 2 == 0 ? 1 : -1;
            Motes.Emit(seat + new Vector2(side * (6 + 0.6f * i), 0), new(side * Vary(10, 26), Vary(4, 14)),
                life: Vary(0.6f, 1.1f), SAND_DUST, size: 1, accel: Up(-30), order: Band + L_MAGIC + 1);
        }
        Sfx.At("oracle_apex_land", seat.X);
    }
}
