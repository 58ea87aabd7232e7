namespace Tarnwel;

// The light of the eye: the charge that streams into it, and the flash of the shot.
public partial class RiftBoss
{
    /// <summary>Brightness of the eye's light.</summary>
    const float LIGHT_ASLEEP = 0.25f, LIGHT_AWAKE = 0.6f;

    /// <summary>Height of the streams' and the ring's ellipses, as a share of their width.</summary>
    const float FLATTENED = 0.8f;

    static readonly Color THIRST_GLOW = new(0.95f, 0.4f, 0.8f);

    /// <summary>Draws all that shines or flies around the boss.</summary>
    void DrawEffects()
    {
        PaintRubble();
        Smoulder();
        if (gone) return;
        float k = Charging ? ChargeK : 0;
        if (Charging && charge > 0.02f) Thirst(PupilWorld, Maths.Pow(charge, 1.3f));
        if (k > 0.05f) P.Glow(Pos + EyeLocal, 10 * k + 26, RiftBolt.GLOW.WithAlpha(0.28f * k), Band + L_CHARGE);
        if (flashT > 0) Muzzle(Maths.Round(PupilWorld), bright: flashT > FLASH_T / 2);
        eyeLight.Intensity = 1.4f * k + (phase == Phase.Sleep ? LIGHT_ASLEEP : LIGHT_AWAKE) + 22 * flashT;
    }

    /// <summary>Lets the small eyes and eggs in the rock glow with each breath of the boss. They go out when it dies.</summary>
    void Smoulder()
    {
        // Strength of the glow in sleep, and by how much it falls between two breaths.
        const float ASLEEP = 0.7f, SWING = 0.25f;
        float glow = (EyeOpen ? 1 : ASLEEP) - SWING * (0.5f - 0.5f * Maths.Sin(breath));
        embersSr?.Color = Color.White.WithAlpha(glow * (1 - Maths.Clamp01(deadT / SEAL_AT)));
    }

    void Dot(Vector2 at, float size, Color32 colour, float alpha, int layer) =>
        P.Rect(Maths.Round(at), new(size), ((Color)colour).WithAlpha(alpha), Band + layer, unlit: true);

    /// <summary>Draws sparks that spiral into the pupil, and near the end a ring that closes on it.</summary>
    /// <param name="k">Strength of the charge, from 0 to 1.</param>
    void Thirst(Vector2 pupil, float k)
    {
        const float RING_FROM = 0.7f;
        for (int i = 0, streams = Maths.RoundInt(46 * k + 10); i < streams; i++) Stream(pupil, k, i, i / (float)streams + flow);
        P.Glow(pupil, 20 * k + 8, THIRST_GLOW.WithAlpha(0.45f * k + 0.2f), Band + L_CHARGE);
        if (k <= RING_FROM) return;
        float radius = (1 - 1.5f * flow % 1) * 30 + 4, alpha = 0.55f * Maths.Share(RING_FROM, 1, k);
        for (int i = 0, dots = Maths.RoundInt(1.2f * radius); i < dots; i++)
            Dot(pupil + Around(2 * Maths.PI * i / dots, radius), size: 1, RiftSpit.GOO[6], alpha, L_CHARGE);
    }

    /// <summary>Draws one of the streams: a bright head with a tail of dots.</summary>
    /// <param name="i">Number of the stream.</param>
    /// <param name="laps">How often this stream has come in; the fraction is its progress on the present way.</param>
    void Stream(Vector2 pupil, float k, int i, float laps)
    {
        // Pixels from the pupil at which a stream begins and ends.
        const float FAR = 72, NEAR = 3;

        // Opacity up to which nothing is drawn.
        const float FAINTEST = 0.08f;
        float way = laps % 1, radius = Maths.Lerp(FAR, NEAR, way * way), angle = 1.37f * i + 2.3f * (int)laps + 1.6f * way;
        float strength = (0.5f * k + 0.5f) * (0.95f - 0.6f * way) * Math.Min(1, 5 * way);
        for (int j = 0, dots = Maths.RoundInt(3 * way) + 2; j < dots; j++)
        {
            float alpha = strength * (1 - j / (dots + 1f));
            if (alpha <= FAINTEST) return;
            bool head = j == 0;
            int tone = head ? (alpha > 0.6f ? 7 : 6) : alpha > 0.45f ? 5 : 4, size = head && way > 0.35f && k > 0.55f ? 2 : 1;
            var at = pupil + Around(angle - 0.03f * j, radius + 1.6f * j);
            Dot(at, size, RiftSpit.GOO[tone], Math.Min(1, 1.3f * alpha), L_CHARGE);
        }
    }

    /// <summary>Returns a point of a flat ellipse around 0.</summary>
    static Vector2 Around(float angle, float radius) => Maths.Direction(angle) * new Vector2(radius, -FLATTENED * radius);

    /// <summary>Draws the flash of the shot: a cross of rays around a core, three pixels wide, on the pupil.</summary>
    void Muzzle(Vector2 pupil, bool bright)
    {
        for (int way = -1; way <= 1; way += 2)
        {
            Ray(pupil, new(way, 0), bright ? 11 : 4);
            Ray(pupil, new(0, way), bright ? 6 : 3);
        }
        for (int i = 0; i < 9; i++)
        {
            var off = new Vector2(i % 3 - 1, i / 3 - 1);
            if (bright || off.X * off.Y == 0) Dot(pupil + off, size: 1, RiftArt.BOLT[bright ? 3 : 2], alpha: 1, L_MUZZLE);
        }
    }

    void Ray(Vector2 from, Vector2 way, int length)
    {
        for (int i = 1; i <= length; i++)
            Dot(from + way * i, size: 1, RiftArt.BOLT[i <= length / 3 ? 3 : i <= length - 3 ? 1 : 0], alpha: 1, L_MUZZLE);
    }
}
