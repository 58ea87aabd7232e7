using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What lies over the factory as long as it is a ruin: nothing in the first frame, all of it in the last.</summary>
static class FactoryRuin
{
    const int Frames = 9;

    public static readonly Sheet Ruin = new("factory_ruin", FactoryHall.Size, FactoryHall.Size, Frames, (FactoryHall.Size / 2, 0), (c, frame) =>
    {
        if (frame == 0) return;
        float k = frame / (Frames - 1f);
        FactoryHall.Paint(c);
        Vines(c);
        c.Lamps.Clear();
        c.Become((x, y, ramp) => Worn(x, y) > k ? null : Old(x, y, ramp));
    }, outlined: false);

    /// <summary>How ruined it must be for this place to show it.</summary>
    static float Worn(int x, int y) =>
        Math.Clamp((.8f * Noise.At(x * .09f, y * .07f, 151) + .2f * Noise.Hash(x / 2, y / 3, 152) - .2f) * 1.75f, .06f, 1);

    static Ramp Old(int x, int y, Ramp ramp)
    {
        if (ramp == Ramp.Leaf) return ramp;
        if (ramp == Ramp.Glass || ramp.Kind == Kind.Lamp) return Ramp.Hose;
        if (ramp == Ramp.Hazard || ramp == Ramp.Hose) return ramp;
        if (Noise.At(x * .17f, y * .13f, 153) > .74f) return Ramp.Deep;
        if (Noise.At(x * .45f, y * .06f, 154) > .56f) return HeartRamps.Rust;
        return ramp == Ramp.Ivory ? Ramp.Dust : ramp == Ramp.Teal ? Ramp.Olive : ramp;
    }

    /// <summary>They hang from the balcony and climb the corners.</summary>
    static void Vines(Canvas c)
    {
        for (int i = 0; i < 13; i++)
        {
            float x = -62 + i * 10.4f + Noise.Hash(i, 0, 155) * 6;
            int length = 8 + (int)(Noise.Hash(i, 1, 155) * 34);
            for (int y = 0; y < length; y++)
            {
                float sway = MathF.Sin(y * .35f + i) * 1.3f;
                c.Dot(x + sway, 98 - y, Ramp.Leaf, 1 + y % 2);
                if (y % 4 == 1) c.Paint(Ball(V(x + sway + (y % 8 < 4 ? 1.5f : -1.5f), 98 - y), 1.6f), Ramp.Leaf, 0, Join.None);
            }
        }
    }
}
