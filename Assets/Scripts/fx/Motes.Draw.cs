namespace Tarnwel;

public sealed partial class Motes
{
    /// <summary>Opacity up to which a mote isn't drawn.</summary>
    const float HIDDEN = 0.003f;

    /// <summary>Heat below which fire is soot. Heat is an index into TitanFire's palette.</summary>
    const int COLD = 4;

    /// <summary>Greatest heat of fire: the last colour of that palette.</summary>
    const int HOTTEST = 30;

    /// <summary>Share of its life after which soot thins out.</summary>
    const float THINS = 0.85f;

    /// <summary>Turns in which a plate of frost is painted, and how many of them it shows per second.</summary>
    const int PLATE_FRAMES = 4, PLATE_TURNS = 8;

    static readonly Color FIRE_SOOT = new Color32(52, 44, 42, 255);

    /// <param name="slot">Index of the mote. It shifts the twinkling, so that neighbours don't twinkle together.</param>
    static void Show(Painter painter, in Mote mote, int slot)
    {
        float k = mote.Age / mote.Life;
        float alpha = (1 - k * k) * mote.Col.A * Maths.Clamp01(10 * k);
        if (mote.Twinkle > 0) alpha *= 0.55f + 0.45f * Maths.Sin(2 * Maths.PI * (0.37f * slot + mote.Age * mote.Twinkle));
        if (alpha <= HIDDEN) return;
        float size = mote.Size * (1 + k * mote.Grow);

        using (new World.ViewScope(World.ViewOnly(mote.ViewLayer)))
        {
            if (!mote.Orbit) Draw(painter, mote, k, alpha, size);
            else
                using (World.Orbit(float.NaN)) Draw(painter, mote, k, alpha, size);
        }
    }

    /// <param name="k">Share of the mote's life that is over.</param>
    internal static void Draw(Painter painter, in Mote mote, float k, float alpha, float size)
    {
        var color = mote.Col.WithAlpha(alpha);
        switch (mote.Look)
        {
            case Look.Dot: Dot(painter, mote, color, size, mote.Unlit); break;
            case Look.Glow:
                painter.Glow(mote.Pos, 2.5f * size, color.WithAlpha(0.35f * alpha), mote.Order);
                Dot(painter, mote, color, size, unlit: true);
                break;
            case Look.Puff:
                // Each puff keeps one look for life. Its lifetime chooses it, since hardly two have the same.
                int look = BitConverter.SingleToInt32Bits(mote.Life) >> 4;
                Cloud.Draw(painter, mote.Pos, size, mote.Col, 1 - k * k, mote.Order, mote.Unlit, look);
                break;
            case Look.Halo: painter.Glow(mote.Pos, size, color, mote.Order); break;
            case Look.Fire: FireMote(painter, mote, k); break;
            case Look.Frost: Plate(painter, mote); break;
        }
    }

    /// <summary>Draws a plate of frost, which stops turning once it lies on the ground.</summary>
    static void Plate(Painter painter, in Mote mote)
    {
        var frames = Tex.Frames("rocket_frost");
        int turn = mote.Vel.Y == 0 ? 0 : (int)(mote.Age * PLATE_TURNS) % PLATE_FRAMES;
        int size = Math.Clamp((int)mote.Size, 1, 3);
        if (Tex.Pick(frames, (size - 1) * PLATE_FRAMES + turn) is { } plate)
            painter.Stretch(plate, Cloud.Middle(mote.Pos), Vector2.One, mote.Col, mote.Order, mote.Unlit);
    }

    static void Dot(Painter painter, in Mote mote, Color color, float size, bool unlit) =>
        painter.Rect(mote.Pos - new Vector2(size / 2), new(size), color, mote.Order, unlit);

    /// <summary>
    /// Pixel fire: it cools through the palette of burning hulls and ends as soot. Of the mote's colour only the opacity counts:
    /// it tells how hot the fire begins.
    /// </summary>
    internal static void FireMote(Painter painter, in Mote mote, float k)
    {
        int heat = Math.Clamp(Maths.RoundInt(Maths.Clamp01(mote.Col.A) * HOTTEST * Maths.Pow(1 - k, 0.8f)), 0, HOTTEST);
        float edge = Math.Max(1, Maths.Round((1 - 0.5f * k) * mote.Size));
        var corner = Maths.Round(mote.Pos.X - edge / 2, mote.Pos.Y - edge / 2);
        bool thin = k > THINS && (((int)corner.X + (int)corner.Y) & 1) == 0;
        if (heat >= COLD) painter.Rect(corner, new(edge), TitanFire.Palette()[heat], mote.Order, unlit: true);
        else if (!thin) painter.Rect(corner, new(edge), FIRE_SOOT, mote.Order);
    }
}
