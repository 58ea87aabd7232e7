using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// The ground trembles, and a row of thorns shoots up under the hull, the middle one first.
public static partial class PropStrikeFx
{
    const int PEBBLES = 12, THORNS = 7;

    /// <summary>How strongly thorns and shards overshoot when they shoot out of the ground.</summary>
    const float SPRING = 2;

    static void Thorns(float t, float hx, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, 14, 0.18f, 0.36f), 0);
        for (int n = 0; n < PEBBLES; n++)
        {
            var r = new Luck(seed, n);
            if (During(t, r.Between(0, 0.02f, 0.32f), 0.14f, out float u))
                pen.Dot(hx + r.Within(1, 48), r.Between(2, 2, 5) * 4 * u * (1 - u), Dirt[3 - n % 2], lit: true);
        }
        for (int n = 0; n < THORNS; n++)
        {
            var r = new Luck(seed, 50 + n);
            int place = n - THORNS / 2, off = Math.Abs(place);
            float starts = 0.38f + 0.02f * off, sinks = r.Between(2, 0.64f, 0.68f);
            float x = MathF.Floor(hx + 6 * place + r.Within(0, 3) + 0.5f);
            if (t < starts) continue;
            float grown = t < sinks ? Ease.OutBack((t - starts) / 0.07f, SPRING) : 1 - Ease.InCubic((t - sinks) / 0.22f);
            Thorn(pen, x, ((1 - off / 3.5f) * 18 + r.Between(1, 14, 19)) * grown, t < sinks ? White : V[4]);
            pen.Bits(seed, 300 + 3 * n, 3, new(x, 1), t, starts, spread: 40, up: 50, life: 0.25f, EARTH.AsSpan(..2), lit: true);
        }
    }

    static void Thorn(Pen pen, float x, float height, Color32 tip)
    {
        int rows = Maths.RoundInt(height);
        for (int y = 0; y < rows; y++)
        {
            pen.Dot(x, y, y == rows - 1 ? tip : y == rows - 2 ? V[3] : Skin[3]);
            if (y < 0.45f * height) pen.Dot(x + 1, y, y < rows - 2 ? Skin[1] : V[2]);
        }
        if (rows <= 10) return;
        pen.Dot(x - 1, MathF.Floor(0.55f * rows), Skin[3]);
        pen.Dot(x + 2, MathF.Floor(0.35f * rows), Skin[1]);
    }
}
