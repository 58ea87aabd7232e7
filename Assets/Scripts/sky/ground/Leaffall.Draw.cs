namespace Tarnwel;

// A leaf turns in the air: it is seen from the side, flat or tilted, and from either face.
public partial class Leaffall
{
    /// <summary>Seconds in which a new leaf fades in.</summary>
    const float FADE_IN = 0.2f;

    /// <summary>Last share of its time on the ground, in which a leaf fades away.</summary>
    const float ROT = 0.35f;

    /// <summary>Dryness, 0 to 1, from which no leaf is green any more. Drier ones turn brown.</summary>
    const float YELLOW_AT = 0.6f;

    /// <summary>Tones of green and of dry leaves, from dark to light.</summary>
    static readonly Color32[]
        GREEN = [new(22, 68, 36), new(36, 100, 46), new(56, 138, 60), new(92, 176, 80), new(146, 212, 114)],
        DRY = [new(98, 62, 20), new(156, 106, 28), new(210, 162, 40), new(238, 204, 74), new(252, 236, 150)];
    static readonly Color BROWN = new(0.8f, 0.58f, 0.4f);

    Color32[] tones = GREEN;
    Color tint = Color.White;

    /// <summary>Length and height of the leaf in pixels, and index of the tone in the lower row of its lighter face.</summary>
    int len, rows, shade;

    /// <summary>Chooses the leaf's colours: the drier it is, the likelier it is yellow or brown.</summary>
    void Colour(float dryness)
    {
        if (SharedRandom.Value >= Ease.Smooth(dryness / YELLOW_AT)) return;
        tones = DRY;
        tint = Color.Lerp(Color.White, BROWN, (dryness - YELLOW_AT) / (1 - YELLOW_AT));
    }

    Color Tone(int i) => (Color)tones[Math.Clamp(i, 0, tones.Length - 1)] * tint;

    void Row(Painter p, float x, float y, float wide, Color colour, float alpha)
    {
        if (wide > 0 && alpha > 0.003f) p.Rect(new(x, y), new(wide, 1), colour.WithAlpha(alpha), order, unlit: true);
    }

    void DrawFlying(Painter p)
    {
        // 1 while the leaf's lighter face is seen, −1 for the other one, 0 for its edge.
        float face = Maths.Cos(turn + spin * age), alpha = Maths.Clamp01(age / FADE_IN);
        float wide = Math.Max(1, Maths.Round(Math.Abs(face) * len)), x = Maths.Round(at.X - wide / 2), y = Maths.Round(at.Y);
        int s = shade + (face >= 0 ? 1 : 0);
        if (rows == 1)
        {
            Row(p, x, y, wide, Tone(s - 1), alpha);
            return;
        }
        float tilt = Maths.Sin(phase + omega * age);
        bool thin = wide < 2, flat = Math.Abs(tilt) < 0.35f;
        if (thin)
        {
            Row(p, x, y, wide, Tone(s - 1), alpha);
            Row(p, x, y + 1, 1, Tone(s), alpha);
        }
        else if (flat)
        {
            Row(p, x, y, wide, Tone(s - 1), alpha);
            Row(p, x + 1, y + 1, wide - 2, Tone(s), alpha);
        }
        else
        {
            // A tilted leaf has one row a pixel further aside than the other.
            int low = tilt > 0 ? 0 : 1;
            Row(p, x + low, y, wide - 1, Tone(s - 1), alpha);
            Row(p, x + 1 - low, y + 1, wide - 1, Tone(s), alpha);
        }
    }

    /// <summary>Draws a leaf that lies: it darkens, and fades in the end.</summary>
    void DrawLying(Painter p)
    {
        float gone = Maths.Clamp01(lie / lieFor), alpha = Maths.Clamp01(age / FADE_IN) * Maths.Clamp01((1 - gone) / ROT);
        float x = Maths.Round(at.X - len / 2f), y = Maths.Round(at.Y);
        int s = shade + (faceUp ? 1 : 0);
        Row(p, x, y, len, Color.Lerp(Tone(s - 1), Tone(s - 2), gone), alpha);
        if (rows == 2 && len > 2) Row(p, x + 1, y + 1, len - 2, Color.Lerp(Tone(s), Tone(s - 1), gone), alpha);
    }
}
