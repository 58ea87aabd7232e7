namespace Tarnwel;

// A bolt lights up the land at once; its thunder takes its time.
public partial class Weather
{
    /// <summary>Seconds by which thunder lags for each 100 pixels of distance, and at most.</summary>
    const float THUNDER_PER_100 = 0.3f, THUNDER_MAX = 2.5f;

    /// <summary>Distance in pixels from which on thunder has its least strength.</summary>
    const float THUNDER_FADE = 1400;

    /// <summary>Seconds of a flash, and of the shaking that thunder brings.</summary>
    const float FLASH_TIME = 0.42f, SHAKE_TIME = 0.5f;

    /// <summary>Least number of pixels by which thunder shakes a view near its bolt, and what the strongest adds.</summary>
    const float SHAKE_LEAST = 0.5f, SHAKE_MORE = 3.5f;

    /// <summary>
    /// Thunder that is heard in Wait seconds. Force is its strength, from 0.15 far away to 1 for a bolt right at a player.
    /// </summary>
    record struct Rumble(float Wait, Vector2 At, float Force);

    readonly List<Rumble> rumbles = [];

    /// <summary>Seconds since the last bolt.</summary>
    float flashT = float.PositiveInfinity;

    /// <summary>Raised when thunder is heard: with its place, and its strength from 0.15 to 1.</summary>
    public event Action<Vector2, float> Thunder;

    /// <summary>Seconds from a bolt at x to its thunder, by the distance of the nearest player.</summary>
    static float ThunderDelay(World world, float x) => Math.Min(world.PlayerDistance(x) / 100 * THUNDER_PER_100, THUNDER_MAX);

    void AddRumble(World world, Vector2 at, float delay) =>
        rumbles.Add(new(delay, at, 0.15f + 0.85f * Maths.Clamp01(1 - world.PlayerDistance(at.X) / THUNDER_FADE)));

    void Rumbles(World world, float dt)
    {
        for (int i = rumbles.Count - 1; i >= 0; i--)
        {
            var rumble = rumbles[i];
            if (rumble.Wait - dt > 0)
            {
                rumbles[i] = rumble with { Wait = rumble.Wait - dt };
                continue;
            }
            rumbles.RemoveAt(i);
            Thunder?.Invoke(rumble.At, rumble.Force);
            Sfx.At("thunder", rumble.At.X);
            world.Shake(rumble.Force * rumble.Force * SHAKE_MORE + SHAKE_LEAST, SHAKE_TIME, rumble.At.X, swell: false);
            Fauna.I.Alive()?.Spook(rumble.At.X, 2 * GameConfig.I.worldMap.noiseRange);
        }
    }

    void Flashes(float dt)
    {
        // A long frame shows the brightest moment that it holds, or it would miss most of the flash.
        const float MOMENT = 1 / 60f;
        int moments = Math.Clamp(Maths.RoundInt(dt / MOMENT), 1, 30);
        Flash = Maths.Toward(Flash, 0, 3 * dt);
        for (int i = 1; i <= moments; i++) Flash = Math.Max(Flash, Flicker(flashT + dt * i / moments));
        flashT += dt;
    }

    /// <summary>Brightness of a flash t seconds after its bolt: full at once, then less and less in a few flickers.</summary>
    static float Flicker(float t)
    {
        if (t >= FLASH_TIME) return 0;
        float gone = t / FLASH_TIME;
        return Maths.Clamp01(t / 0.03f) * (1 - gone) * Maths.Exp(-2.4f * gone) * (0.55f + 0.45f * Maths.Cos(5 * Maths.PI * gone));
    }
}
