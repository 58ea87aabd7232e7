namespace Tarnwel;

// In the morning fog lies along the ground, in columns of three soft clouds.
public partial class World
{
    /// <summary>The lowest cloud hangs before everything, the others behind what stands on the ground.</summary>
    const int FOG_FRONT = 7199, FOG_BACK = 318;

    /// <param name="drift">How far the wind has carried it.</param>
    /// <param name="t">The world's time in seconds.</param>
    public void FogColumn(Painter p, float x, float drift, float t)
    {
        float a = Maths.Repeat(0.013f * x, 10);
        for (int i = 0; i < 3; i++)
        {
            var at = new Vector2(
                x + drift + 13 * i + 18 * Maths.Sin(0.18f * t + 3 * a + 1.7f * i),
                3 + 6 * i + 2 * Maths.Sin(0.3f * t + a + 2 * i));
            float wide = 62 + 18 * Maths.Sin(5 * a + i), high = 12 + 4 * i + 3 * Maths.Sin(3 * a + i);
            float thick = i == 0 ? 0.2f : 0.58f - 0.12f * i;
            p.Haze(at, wide, high, new(0.88f, 0.93f, 1, fogK * thick), i == 0 ? FOG_FRONT : FOG_BACK);
        }
    }
}
