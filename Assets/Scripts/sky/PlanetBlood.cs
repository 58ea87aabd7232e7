namespace Tarnwel;

/// <summary>
/// The red veil that the night's planet wears on blood nights, painted from the planet's own pixels with a glow around them.
/// </summary>
public sealed class PlanetBlood
{
    /// <summary>Sorting order, right in front of the planet's.</summary>
    const int ORDER = -97;

    /// <summary>Pixels of the empty margin around each frame of the planet, in which the glow fades out.</summary>
    const int PLANET_BLOOD_PAD = 7;

    /// <summary>Pixels from the planet's foot up to the veil's, whose frames are larger by the margin.</summary>
    const float PLANET_BLOOD_Y = -PLANET_BLOOD_PAD;

    /// <summary>Pixels that the glow's blur reaches to each side.</summary>
    const int BLUR = 8;

    /// <summary>Standard deviation of the blur, in pixels.</summary>
    const float PLANET_BLOOD_SIGMA = 2.4f;

    /// <summary>Factor on the planet's blurred shape, which gives the glow its strength.</summary>
    const float PLANET_BLOOD_EDGE = 0.6f;

    /// <summary>Share of the blood tone in the planet's own pixels.</summary>
    const float PLANET_BLOOD_VEIL = 0.5f;

    /// <summary>Share of its opacity that the veil loses and regains with each breath.</summary>
    const float PLANET_BLOOD_BREATH = 0.1f;

    /// <summary>Seconds of one breath.</summary>
    const float PLANET_BLOOD_PERIOD = 9;

    /// <summary>A pixel with more alpha than this, of 255, belongs to the planet.</summary>
    const int SOLID = 40;

    /// <summary>A weaker glow isn't painted.</summary>
    const float FAINT_GLOW = 0.002f;

    /// <summary>The night sky that the glow fades into.</summary>
    static readonly Color PLANET_BLOOD_SKY = new(0.16f, 0.1f, 0.15f);

    public readonly SpriteRenderer planetBlood;
    readonly Sprite[] planetFrames;

    /// <summary>Null until the first blood night, empty if the planet's sheet can't be read.</summary>
    Sprite[] planetBloodFrames;

    /// <summary>For each pixel of the frame that is being painted, the planet's own pixel; clear where there is none.</summary>
    Color32[] planetBloodSrc;

    /// <summary>For each pixel of the frame that is being painted, the strength of the glow around the planet, 0 to 1.</summary>
    float[] planetBloodGlow;

    /// <summary>
    /// The tone that each frame was last painted in; null before it is first shown. To paint all at once would hold the game up.
    /// </summary>
    readonly Color?[] planetBloodTones;

    /// <param name="planetFrames">Frames of one full orbit of the moons around the planet.</param>
    public PlanetBlood(SceneObject planet, Sprite[] planetFrames, Material material)
    {
        (this.planetFrames, planetBloodTones) = (planetFrames, new Color?[planetFrames.Length]);
        planetBlood = planet.AddSprite("PlanetBlood", material, ORDER);
        planetBlood.Object.LocalPosition = new(0, PLANET_BLOOD_Y);
        planetBlood.Enabled = false;
    }

    /// <summary>Height of the veil above the planet's foot, in pixels; 0 before the first blood night.</summary>
    public float Height => planetBlood.Lives() && planetBlood.Sprite.Lives() ? planetBlood.Sprite.Bounds.H - PLANET_BLOOD_PAD : 0;

    public void Hide()
    {
        if (planetBlood.Lives() && planetBlood.Enabled) planetBlood.Enabled = false;
    }

    /// <summary>Shows the veil over a frame of the planet, as strongly as the night is bloody.</summary>
    /// <param name="opacity">The planet's own opacity.</param>
    public void Show(int frame, float opacity)
    {
        if (!planetBlood.Lives()) return;
        float blood = LightCore.Blood;
        bool on = blood > 0.001f && (planetBloodFrames ??= BuildPlanetBlood()).Length > 0;
        if (planetBlood.Enabled != on) planetBlood.Enabled = on;
        if (!on) return;
        planetBlood.Sprite = planetBloodFrames[frame];
        if (planetBloodTones[frame] != SkyGradients.BloodTone) PaintPlanetBlood(frame, SkyGradients.BloodTone);
        float breath = 0.5f * Maths.Sin(2 * Maths.PI * WorldTime.Now / PLANET_BLOOD_PERIOD) + 0.5f;
        planetBlood.Color = Color.White.WithAlpha(opacity * blood * (1 - PLANET_BLOOD_BREATH * breath));
    }

    Sprite[] BuildPlanetBlood()
    {
        if (planetFrames is not [var first, ..] || Tex.Pixels(first, out int w, out int h) == null) return [];
        (w, h) = (w + 2 * PLANET_BLOOD_PAD, h + 2 * PLANET_BLOOD_PAD);
        (planetBloodSrc, planetBloodGlow) = (new Color32[w * h], new float[w * h]);
        // Each frame has a texture of its own, so that painting one sends no others to the graphics card.
        var foot = new Vector2(0.5f, 0);
        Sprite[] frames = [.. planetFrames.Select(f => new Sprite(Picture(), new(0, 0, w, h), foot, f.PixelsPerUnit))];
        OwnedAssets.Hold(planetBlood.Object, [.. frames, .. frames.Select(frame => frame.Texture)]);
        return frames;

        Texture Picture() => new(w, h) { Name = "planet_blood" };
    }

    /// <summary>Copies a frame of the planet with a margin around it, and blurs its outline into a glow.</summary>
    /// <param name="w">Width of the frame with its margin; "h" is its height.</param>
    void TakePlanet(Sprite frame, int w, int h)
    {
        const int PAD = PLANET_BLOOD_PAD;
        var planet = Tex.Pixels(frame, out int wide, out _);
        var solid = new float[w * h];
        Array.Clear(planetBloodSrc);
        for (int i = 0; i < planet.Length; i++)
        {
            if (planet[i].A <= SOLID) continue;
            int at = PAD + i % wide + (PAD + i / wide) * w;
            (solid[at], planetBloodSrc[at]) = (1, planet[i]);
        }
        float[] soft = Blurred(Blurred(solid, w, h, dx: 1, dy: 0), w, h, dx: 0, dy: 1);
        for (int i = 0; i < soft.Length; i++) planetBloodGlow[i] = PLANET_BLOOD_EDGE * soft[i];
    }

    /// <summary>Blurs a picture in one direction: along its rows (dx = 1) or its columns (dy = 1).</summary>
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

    void PaintPlanetBlood(int frame, Color blood)
    {
        planetBloodTones[frame] = blood;
        var picture = planetBloodFrames[frame].Texture;
        int w = picture.Width, h = picture.Height;
        TakePlanet(planetFrames[frame], w, h);
        float most = Math.Max(Math.Max(blood.R, Math.Max(blood.G, blood.B)), 0.01f);
        Color tone = new(blood.R / most, blood.G / most, blood.B / most);
        float dark = World.LinLuma(Maths.ToLinear(PLANET_BLOOD_SKY)), rise = World.LinLuma(Maths.ToLinear(tone)) - dark;
        var pixels = picture.Pixels;
        for (int i = 0; i < w * h; i++)
        {
            Color own = planetBloodSrc[i];
            pixels[i] =
                own.A > 0 ? Color.Lerp(own, tone, PLANET_BLOOD_VEIL).WithAlpha(own.A) : tone.WithAlpha(Glow(planetBloodGlow[i]));
        }
        picture.Apply();

        // The glow fades evenly in brightness, as the eye sees it, rather than in opacity.
        float Glow(float v)
        {
            if (v < FAINT_GLOW) return 0;
            if (rise <= FAINT_GLOW) return v;
            return Maths.Clamp01((World.LinLuma(Maths.ToLinear(Color.Lerp(PLANET_BLOOD_SKY, tone, v))) - dark) / rise);
        }
    }
}
