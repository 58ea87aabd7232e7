namespace Tarnwel;

// The flames of a burning place: the highest in the middle. Each flares up, loops, and goes out at the end of a loop.
public sealed partial class WreckFire
{
    /// <summary>Pixels from one flame to the next.</summary>
    const float TONGUE_EVERY = 8;

    /// <summary>Frames per second of a burning flame, of one that goes out and of one that flares up.</summary>
    const float TONGUE_FPS = 13, FADE_FPS = 12, IGNITE_FPS = 24;

    /// <summary>Maximum seconds until a flame lights.</summary>
    const float IGNITE_SPREAD = 0.35f;

    /// <summary>Sorting order of the smallest flames; bigger ones are drawn behind them.</summary>
    const int ORDER_TONGUES = 7598;

    /// <summary>Names of the flames' sheets, from small to big.</summary>
    static readonly string[] SHEETS = ["wreck_fire_small", "wreck_fire_mid", "wreck_fire_big"];

    sealed class Tongue
    {
        public SpriteRenderer Sr;
        public float X, Fps;
        public Sprite[] Loop, Fade;

        /// <summary>Ages of the fire at which the flame lights, and at which it began to go out (−1 while it hasn't).</summary>
        public float Ignite, FadeFrom = -1;
    }

    readonly List<Tongue> tongues = [];

    void Build()
    {
        int count = Math.Max(3, Maths.RoundInt(2 * half / TONGUE_EVERY));
        for (int i = 0; i < count; i++)
        {
            float place = 2f * i / (count - 1) - 1, aside = Math.Abs(place);
            tongues.Add(MakeTongue(place, size: aside < 0.4f ? 2 : aside < 0.8f ? 1 : 0));
        }
    }

    /// <param name="place">Place of the flame in the fire, from −1 to 1.</param>
    /// <param name="size">Index of the flame's sheet.</param>
    Tongue MakeTongue(float place, int size)
    {
        var sr = Object.AddSprite("tongue", Painter.I.UnlitMaterial, ORDER_TONGUES - size, shown: false);
        sr.FlipX = SharedRandom.Value < 0.5f;
        return new()
        {
            Sr = sr, X = Maths.Round(x + place * half * 0.85f + Vary(-2, 2)), Fps = TONGUE_FPS * Vary(0.85f, 1.2f),
            Ignite = Vary(0, IGNITE_SPREAD),
            Loop = Tex.Maybe(SHEETS[size]) ?? [], Fade = Tex.Maybe(SHEETS[size] + "_fade") ?? [],
        };
    }

    void Show(Tongue tongue)
    {
        tongue.Sr.Object.Position = new(tongue.X, 0);
        var picture = TongueFrame(tongue);
        tongue.Sr.Enabled = picture != null;
        if (picture != null) tongue.Sr.Sprite = picture;
    }

    /// <summary>
    /// Returns the flame's picture; null while it doesn't burn. To flare up, it shows the frames of going out in reverse. At the
    /// end of its last loop this also lets it begin to go out.
    /// </summary>
    Sprite TongueFrame(Tongue tongue)
    {
        int loops = tongue.Loop.Length, fades = tongue.Fade.Length;
        if (loops == 0 || t < tongue.Ignite) return null;
        float loopFrom = tongue.Ignite + fades / IGNITE_FPS;
        if (t < loopFrom) return tongue.Fade[Math.Clamp(fades - 1 - (int)((t - tongue.Ignite) * IGNITE_FPS), 0, fades - 1)];

        int frame = (int)((t - loopFrom) * tongue.Fps) % loops;
        bool lastLoopOver = frame == 0 && t >= life - fades / FADE_FPS - loops / tongue.Fps;
        if (tongue.FadeFrom < 0 && fades > 0 && lastLoopOver) tongue.FadeFrom = t;
        if (tongue.FadeFrom < 0) return tongue.Loop[frame];
        int gone = (int)((t - tongue.FadeFrom) * FADE_FPS);
        return gone < fades ? tongue.Fade[gone] : null;
    }
}
