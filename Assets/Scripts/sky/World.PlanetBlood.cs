namespace Tarnwel;

// On blood nights the planet wears a glowing veil, painted from its own pixels.
public partial class World
{
    /// <summary>The empty margin around each frame, and the glow's softness in pixels.</summary>
    const int PLANET_BLOOD_PAD = 7, BLUR = 8;
    const float PLANET_BLOOD_SIGMA = 2.4f;

    /// <summary>How strong the glow is, and how much of the tone lies on the planet itself.</summary>
    const float PLANET_BLOOD_EDGE = 0.6f, PLANET_BLOOD_VEIL = 0.5f;

    /// <summary>It breathes, by so much in so many seconds.</summary>
    const float PLANET_BLOOD_BREATH = 0.1f, PLANET_BLOOD_PERIOD = 9;

    const int SOLID = 40;
    const float FAINT_GLOW = 0.002f;

    /// <summary>The night sky that the glow fades into.</summary>
    static readonly Color PLANET_BLOOD_SKY = new(0.16f, 0.1f, 0.15f);

    /// <summary>The veil hangs under the planet.</summary>
    public SpriteRenderer planetBlood;

    Sprite[] planetBloodFrames;
    Texture planetBloodTex;

    // By the veil's pixels: what the planet has there, and how strongly it glows around it.
    Color32[] planetBloodSrc;
    float[] planetBloodGlow;

    /// <summary>The tone that the veil is painted in.</summary>
    Color? planetBloodTone;

    void ShowPlanetBlood(int frame)
    {
        if (!planetBlood.Lives()) return;
        float blood = LightCore.Blood;
        bool on = blood > 0.001f && (planetBloodFrames ??= BuildPlanetBlood() ?? []).Length > 0;
        if (planetBlood.Enabled != on) planetBlood.Enabled = on;
        if (!on) return;
        planetBlood.Sprite = planetBloodFrames[frame % planetBloodFrames.Length];
        if (planetBloodTone != SkyGradients.BloodTone) PaintPlanetBlood(SkyGradients.BloodTone);
        float breath = 0.5f * Maths.Sin(2 * Maths.PI * WorldTime.Now / PLANET_BLOOD_PERIOD) + 0.5f;
        planetBlood.Color = Color.White.WithAlpha(OpenSky * blood * (1 - PLANET_BLOOD_BREATH * breath));
    }

    /// <summary>None when the planet's sheet can't be read.</summary>
    Sprite[] BuildPlanetBlood()
    {
        if (planetFrames is not [var first, ..]) return null;
        var picture = first.Texture;
        if (picture.Read(new(0, 0, picture.Width, picture.Height)) is not { } sheet) return null;
        int w = Maths.RoundInt(first.Rect.W) + 2 * PLANET_BLOOD_PAD, h = Maths.RoundInt(first.Rect.H) + 2 * PLANET_BLOOD_PAD;
        int strip = planetFrames.Length * w;
        (planetBloodSrc, planetBloodGlow) = (new Color32[strip * h], new float[strip * h]);
        for (int i = 0; i < planetFrames.Length; i++) TakePlanet(sheet, picture.Width, planetFrames[i], i * w, w, h, strip);

        planetBloodTex = new(strip, h) { Name = "planet_blood" };
        planetBloodTone = null;
        var foot = new Vector2(0.5f, 0);
        Sprite[] frames = [.. planetFrames.Select((f, i) => new Sprite(planetBloodTex, new(i * w, 0, w, h), foot, f.PixelsPerUnit))];
        OwnedAssets.Hold(planetBlood.Object, [planetBloodTex, .. frames]);
        return frames;
    }

    void TakePlanet(Color32[] sheet, int sheetWidth, Sprite frame, int left, int w, int h, int strip)
    {
        const int PAD = PLANET_BLOOD_PAD;
        int x0 = Maths.RoundInt(frame.Rect.X) - PAD, y0 = Maths.RoundInt(frame.Rect.Y) - PAD;
        var solid = new float[w * h];
        for (int y = PAD; y < h - PAD; y++)
            for (int x = PAD; x < w - PAD; x++)
            {
                var pixel = sheet[x0 + x + (y0 + y) * sheetWidth];
                if (pixel.A <= SOLID) continue;
                solid[x + y * w] = 1;
                planetBloodSrc[left + x + y * strip] = pixel;
            }
        float[] soft = Blurred(Blurred(solid, w, h, 1, 0), w, h, 0, 1);
        for (int i = 0; i < soft.Length; i++) planetBloodGlow[left + i % w + i / w * strip] = PLANET_BLOOD_EDGE * soft[i];
    }

    static float[] Blurred(float[] from, int w, int h, int dx, int dy)
    {
        Span<float> weights = stackalloc float[2 * BLUR + 1];
        float sum = 0;
        for (int i = 0; i < weights.Length; i++)
            sum += weights[i] = Maths.Exp(-(i - BLUR) * (i - BLUR) / (2 * PLANET_BLOOD_SIGMA * PLANET_BLOOD_SIGMA));
        var into = new float[from.Length];
        for (int y = 0; y < h; y++)
            for (int x = 0; x < w; x++)
                for (int i = 0; i < weights.Length; i++)
                {
                    int nearX = Math.Clamp(x + (i - BLUR) * dx, 0, w - 1), nearY = Math.Clamp(y + (i - BLUR) * dy, 0, h - 1);
                    into[x + y * w] += weights[i] / sum * from[nearX + nearY * w];
                }
        return into;
    }

    void PaintPlanetBlood(Color blood)
    {
        planetBloodTone = blood;
        float most = Math.Max(Math.Max(blood.R, Math.Max(blood.G, blood.B)), 0.01f);
        Color tone = new(blood.R / most, blood.G / most, blood.B / most);
        float dark = LinLuma(Maths.ToLinear(PLANET_BLOOD_SKY)), rise = LinLuma(Maths.ToLinear(tone)) - dark;
        var pixels = planetBloodTex.Pixels;
        for (int i = 0; i < pixels.Length; i++)
        {
            Color own = planetBloodSrc[i];
            pixels[i] = own.A > 0
                ? Color.Lerp(own, tone, PLANET_BLOOD_VEIL).WithAlpha(own.A)
                : tone.WithAlpha(Glow(planetBloodGlow[i]));
        }
        planetBloodTex.Apply();

        // Evenly fading to the eye, not in the numbers.
        float Glow(float v)
        {
            if (v < FAINT_GLOW) return 0;
            if (rise <= FAINT_GLOW) return v;
            return Maths.Clamp01((LinLuma(Maths.ToLinear(Color.Lerp(PLANET_BLOOD_SKY, tone, v))) - dark) / rise);
        }
    }
}
