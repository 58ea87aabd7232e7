namespace Tarnwel;

// The globe's air is a soft picture of its own behind it: green over a poisoned biome, blue over one that has oxygen.
public sealed partial class BiomeHolo
{
    /// <summary>Seconds from one look at the biomes' air to the next.</summary>
    const float AIR_REPAINT = 0.25f;

    /// <summary>Texels of the air's picture to a pixel.</summary>
    const int AIR_FINE = 4;

    /// <summary>Alpha of the densest air, and by how much the globe's rim brightens it, of 255.</summary>
    const float MOST_AIR = 216.75f, RIM_GLOW = 30;

    /// <summary>Steps of colour around the globe.</summary>
    const int AIR_BINS = 2048;

    /// <summary>
    /// A texel of the air's picture: its step around the globe, how much it covers, and what it gains at the rim.
    /// </summary>
    readonly record struct AirTexel(short Bin, byte A, byte Glow);

    /// <summary>All texels of the air's picture.</summary>
    [Lasting(Because.CACHE)] static AirTexel[] airShape;

    /// <summary>The air's height in pixels, and the power by which it thins out, for which the shape was made.</summary>
    [Lasting(Because.CACHE)] static float airH0, airFall;

    /// <summary>The colour of each biome's air with which the picture was painted.</summary>
    Color32[] halo;

    /// <summary>The shape with which the picture was painted.</summary>
    AirTexel[] paintedShape;

    /// <summary>Seconds since the last look at the biomes' air; AIR_REPAINT when the globe opens, so that it looks at once.</summary>
    float airPaintT;

    /// <summary>Width and height of the air's picture in texels.</summary>
    static int AirSize => 2 * Maths.CeilInt((airH0 + PR + 2) * AIR_FINE) + 1;

    /// <summary>Paints the air again when its settings or a biome's air have changed.</summary>
    void RefreshAir(float dt)
    {
        if ((airPaintT += dt) < AIR_REPAINT) return;
        airPaintT = 0;
        var cfg = GameConfig.I.space;
        float height = Math.Max(1, cfg.holoAtmoHeight), fall = Math.Max(0.05f, cfg.holoAtmoFall);
        if (airShape == null || (height, fall) != (airH0, airFall)) AirShape(height, fall);
        if (ReadHalo() || paintedShape != airShape) BuildAir();
    }

    /// <summary>Reads the colours of all biomes' air; returns true when one has changed.</summary>
    bool ReadHalo()
    {
        halo ??= new Color32[cards.Length];
        float[] oxygen = PlanetGlobe.Oxygen();
        bool changed = false;
        for (int k = 0; k < halo.Length; k++)
        {
            Color32 now = PlanetGlobe.Halo(k, k < oxygen.Length ? oxygen[k] : 0);
            (halo[k], changed) = (now, changed || now != halo[k]);
        }
        return changed;
    }

    /// <summary>Computes one quarter of the air's picture, and mirrors it into the other three.</summary>
    static void AirShape(float height, float fall)
    {
        (airH0, airFall) = (height, fall);
        int size = AirSize, half = size / 2;
        airShape = new AirTexel[size * size];
        for (int up = 0; up <= half; up++)
            for (int right = 0; right <= half; right++)
            {
                // over: height over the rim as a share of the air's; below 0 in front of the globe.
                float over = (new Vector2(right, up).Length() / AIR_FINE - PR) / height, angle = Maths.Atan2(right, up);
                if (over >= 1) break;
                float density = over < 0 ? 1 : Maths.Pow(1 - over, fall), rim = Maths.Clamp01(1 - 3 * Math.Abs(over));
                var texel = new AirTexel(Bin: 0, A: (byte)(MOST_AIR * density), Glow: (byte)Maths.RoundInt(RIM_GLOW * rim));
                AirPut(half + right, half + up, angle, texel);
                AirPut(half - right, half + up, -angle, texel);
                AirPut(half + right, half - up, Maths.PI - angle, texel);
                AirPut(half - right, half - up, angle - Maths.PI, texel);
            }

        void AirPut(int x, int y, float angle, AirTexel texel)
        {
            int bin = (int)((angle / (2 * Maths.PI) + 0.5f) * AIR_BINS);
            airShape[y * size + x] = texel with { Bin = (short)Math.Clamp(bin, 0, AIR_BINS - 1) };
        }
    }

    void BuildAir()
    {
        if (atmo.Sprite?.Texture.Width != AirSize)
        {
            atmo.Sprite?.Texture.Discard();
            var texture = new Texture(AirSize, AirSize) { Name = "biome_holo_air", Filter = Filtering.Smooth };
            atmo.Sprite = Sprite.Whole(texture, new(0.5f), AIR_FINE);
            OwnedAssets.Hold(atmo.Object, atmo.Sprite.Texture, atmo.Sprite);
        }
        Span<Color32> around = stackalloc Color32[AIR_BINS];
        for (int bin = 0; bin < AIR_BINS; bin++) around[bin] = HaloAt((bin + 0.5f) * 2 * Maths.PI / AIR_BINS - Maths.PI);
        var pixels = atmo.Sprite.Texture.Pixels;
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = airShape[i] is { A: > 0 } texel ? Shade(around[texel.Bin], 1, texel.Glow) with { A = texel.A } : default;
        atmo.Sprite.Texture.Apply();
        paintedShape = airShape;
    }

    /// <summary>
    /// Returns the air's colour at an angle, in radians clockwise from the middle of the first biome. Neighbours' colours
    /// cross-fade over their border.
    /// </summary>
    Color32 HaloAt(float angle)
    {
        Vector4 sum = default;
        for (int k = 0; k < halo.Length; k++)
        {
            float away = Math.Abs(Wrap(angle - k * Sect)) / Sect;
            sum += new Vector4(halo[k].R, halo[k].G, halo[k].B, 1) * Ease.Smooth(Maths.Share(0.68f, 0.32f, away));
        }
        sum /= Math.Max(sum.W, 0.0001f);
        return new((byte)sum.X, (byte)sum.Y, (byte)sum.Z);
    }

    void PlaceAir(Pose globe)
    {
        atmo.Object.Position = new(bay.PodX + 0.5f, Top - globe.Row - 0.5f);
        (atmo.Object.Angle, atmo.Object.Scale) = (globe.Turn / Maths.TO_RADIANS, new(globe.Scale));
        atmo.Color = Color.White.WithAlpha(Maths.Clamp01(unfold * 2.5f));
    }
}
