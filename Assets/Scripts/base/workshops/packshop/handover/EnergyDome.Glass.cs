namespace Tarnwel;

// The dome's glass: a rim one pixel thin, with a halo outside. The picture is made once.
public sealed partial class EnergyDome
{
    /// <summary>Pixels of room for the halo around the rim.</summary>
    const int PAD = 8;

    /// <summary>Points at which the ellipse is sampled to find the rim's pixels.</summary>
    const int RIM_STEPS = 6000;

    /// <summary>Degrees from the rim's right foot: bright from SHINE_FROM to SHINE_TO, dark up to SHADE_TO.</summary>
    const float SHINE_FROM = 100, SHINE_TO = 160, SHADE_TO = 40;

    /// <summary>Opacity of the rim, and of its bright part, from 0 to 255.</summary>
    const byte RIM_ALPHA = 110, SHINE_ALPHA = 150;

    static readonly Color32 RIM = new(86, 200, 236), RIM_HI = new(200, 238, 252), RIM_LO = new(44, 138, 178);

    /// <summary>Pixels of the rim, from its left foot over the top to the right one.</summary>
    readonly List<Vector2> path = [];
    SpriteRenderer sr;
    int order;

    public void SetOrder(int sortingOrder) => sr.Order = order = sortingOrder;

    /// <summary>Turns a point of the rim into one of the world.</summary>
    public Vector2 At(Vector2 p) => new(Maths.Round(X) + p.X, p.Y);

    void BuildPath()
    {
        for (int i = 0; i <= RIM_STEPS; i++)
        {
            var point = Maths.Round(Maths.Direction((1 - i / (float)RIM_STEPS) * Maths.PI) * new Vector2(rx, ry));
            if (path.Count == 0 || path[^1] != point) path.Add(point);
        }
        // Leaves out the corners between two pixels that touch diagonally, so that the rim is one pixel thin everywhere.
        for (int k = 1; k < path.Count - 1;)
            if (Vector2.Abs(path[k + 1] - path[k - 1]) == Vector2.One) path.RemoveAt(k);
            else k++;
    }

    void BuildTexture()
    {
        int left = rx + PAD;
        var tex = new Texture(2 * left + 1, ry + PAD + 1) { Name = "dome_glass", Filter = Filtering.Point };
        var pixels = tex.Pixels;
        for (int k = 0; k < pixels.Length; k++) pixels[k] = HaloAt(new(k % tex.Width - left, k / tex.Width));
        foreach (var p in path) pixels[(int)p.X + left + (int)p.Y * tex.Width] = RimAt(p);
        tex.Apply();
        var unlit = World.UnlitMaterial;
        sr = Object.AddSprite("dome_glass", unlit, order, Sprite.Whole(tex, default), new(-left, 0), shown: false);
        OwnedAssets.Hold(Object, tex, sr.Sprite);
    }

    Color32 HaloAt(Vector2 p)
    {
        Vector2 radii = new(rx, ry), unit = p / radii;
        float excess = unit.LengthSquared() - 1;
        if (excess <= 0) return default;
        // Nearly the pixels from the rim: what the point exceeds the ellipse's formula by, divided by the formula's slope there.
        float distance = excess / (2 * (unit / radii).Length());
        byte alpha = distance switch { <= 1.5f => 34, <= 3.5f => 20, <= 6 => 10, _ => 0 };
        return alpha == 0 ? default : (Degrees(p) is > SHINE_FROM and < SHINE_TO ? RIM_HI : RIM) with { A = alpha };
    }

    Color32 RimAt(Vector2 p) => Degrees(p) switch
    {
        > SHINE_FROM and < SHINE_TO => RIM_HI with { A = SHINE_ALPHA },
        < SHADE_TO => RIM_LO with { A = RIM_ALPHA },
        _ => RIM with { A = RIM_ALPHA },
    };

    float Degrees(Vector2 p) => Maths.Atan2(p.Y / ry, p.X / rx) / Maths.TO_RADIANS;
}
