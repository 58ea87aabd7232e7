using static Tarnwel.OozeBodyData;

namespace Tarnwel;

// The dead ooze as a statue of salt, which SaltBurst lets fly apart.
public sealed partial class SaltOozeOut
{
    /// <summary>On a joint, the distances to the two nearest plates' middles differ by less than this, in pixels.</summary>
    const float JOINT = 1.3f;

    /// <summary>
    /// Shares of the maw's radii within which the statue has the darkest shade (GULLET), and the next one (JAWS).
    /// </summary>
    const float GULLET = 0.42f, JAWS = 0.82f;

    /// <summary>Returns the picture of the statue, as large as the canvas.</summary>
    Texture Statue()
    {
        var pixels = new Color32[CW * CH];
        for (int i = 0; i < pixels.Length; i++)
        {
            var p = Corner + new Vector2(i % CW + 0.5f, i / CW + 0.5f);
            if (Field(lumps, p) > EDGE && InMask(ToDen(p))) pixels[i] = SaltTones.SALT[StoneShade(p)];
        }
        foreach (var crack in cracks)
            foreach (var point in crack)
                if (IndexOf(W(point)) is >= 0 and var i && pixels[i].A > 0) pixels[i] = SaltTones.SALT[0];
        return Texture.Painted("salt_statue", CW, CH, pixels);
    }

    /// <summary>Returns the shade of salt at a point of the world: 0 is the darkest, 6 the lightest.</summary>
    int StoneShade(Vector2 p)
    {
        // Factor on the slopes before they are shaded.
        const float STEEP = 4.5f;
        float fromMaw = ((p - W(Maw)) / MAW_R).Length();
        if (fromMaw <= JAWS) return fromMaw <= GULLET ? 0 : 1;

        float right = Field(lumps, p + Vector2.UnitX), below = Field(lumps, p - Vector2.UnitY);
        var slope = new Vector2(Field(lumps, p - Vector2.UnitX) - right, below - Field(lumps, p + Vector2.UnitY));
        float light = Vector3.Dot(Vector3.Normalize(new(STEEP * slope, 1)), SaltTones.LIGHT);
        // From 2 in the shadow to 6 in the light, dithered between neighbouring shades.
        int shade = Math.Clamp(Maths.FloorInt(5 * (light + 0.1f) + 0.9f * SaltTones.Dither(p)) + 2, 2, 6);
        bool atEdge = right <= EDGE || below <= EDGE;
        if (atEdge) shade = Math.Max(shade, 3) - 2;
        return OnJoint(ToDen(p)) ? Math.Max(shade - 2, 1) : shade;
    }

    /// <summary>Whether a place in the den lies on a joint between two plates: about as far from both.</summary>
    bool OnJoint(Vector2 p)
    {
        float nearest = float.MaxValue, second = float.MaxValue;
        foreach (var seed in seedAt)
        {
            float far = Vector2.Distance(p, seed);
            (nearest, second) = (Math.Min(nearest, far), Math.Min(second, Math.Max(nearest, far)));
        }
        return second - nearest < JOINT;
    }
}
