namespace Tarnwel;

/// <summary>The picture of a recording, with a line where it plays.</summary>
public sealed class WaveView : Component
{
    /// <summary>The letters in which a recording's picture is written, from silence to the loudest.</summary>
    const string ALPHABET = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
    const int HEIGHT = 24;

    Texture tex;
    UiObject head, knob;
    AudioSource src;

    /// <summary>Whether the source plays this recording now.</summary>
    Func<bool> mine;

    /// <summary>The seconds of the clip that the picture shows; null for all of them.</summary>
    Func<(float a, float b)> span;

    /// <summary>Loudness that a letter stands for, from 0 to LOUDEST; −1 for any other letter.</summary>
    public static int LevelOf(char letter) => ALPHABET.IndexOf(letter);
    public static int LOUDEST => ALPHABET.Length - 1;

    /// <param name="peaks">The picture: a letter of the alphabet for each column.</param>
    /// <param name="slider">Moves like the play head, on a bar of its own; null for none.</param>
    /// <param name="piece">Returns from which to which second the picture shows the clip; null for all of it.</param>
    public void Init(RawImage image, string peaks, Color ink, UiObject playhead, AudioSource source, Func<bool> isMine,
        UiObject slider, Func<(float a, float b)> piece = null)
    {
        (head, src, mine, knob, span) = (playhead, source, isMine, slider, piece);
        if (string.IsNullOrEmpty(peaks)) return;
        tex = Texture.Painted("wave", peaks.Length, HEIGHT, (x, y) =>
        {
            float half = Math.Max(1, MathF.Round(Math.Max(0, LevelOf(peaks[x])) / (float)LOUDEST * HEIGHT / 2));
            return half >= Math.Abs(y - (HEIGHT - 1) / 2f) ? ink : ink.WithAlpha(0);
        });
        (image.Texture, image.Color) = (tex, Color.White);
    }

    protected override void OnFrame()
    {
        if (!head.Lives() || !src.Lives()) return;
        bool plays = src.Playing && src.Clip is { Seconds: > 0 } && mine();
        if (head.Active != plays) head.Active = plays;
        if (!plays) return;
        var (a, b) = span?.Invoke() ?? default;
        float at = Maths.Clamp01(a < b ? (src.Seconds - a) / (b - a) : src.Seconds / src.Clip.Seconds);
        Move(head, at);
        Move(knob, at);
    }

    static void Move(UiObject line, float at)
    {
        if (line.Lives()) line.Place = line.Place with { X = at * ((UiObject)line.Parent).Rect.W };
    }

    protected override void OnGone() => tex.Discard();
}
