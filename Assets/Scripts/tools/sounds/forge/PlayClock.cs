using System.Globalization;

namespace Tarnwel;

/// <summary>Shows on a play button how many seconds are left.</summary>
public sealed class PlayClock : Component
{
    Label label;
    AudioSource src;
    Func<bool> mine;
    Func<(float From, float To)> span;

    /// <param name="isMine">Returns whether the source plays this button's sound.</param>
    /// <param name="piece">Returns from which to which second the clip is played; (0, 0) for all of it.</param>
    public void Init(Label text, AudioSource source, Func<bool> isMine, Func<(float From, float To)> piece) =>
        (label, src, mine, span) = (text, source, isMine, piece);

    protected override void OnFrame()
    {
        if (!label.Lives() || !src.Lives()) return;
        bool counts = mine() && src.Playing && src.Clip != null;
        if (!counts)
        {
            label.Text = "";
            return;
        }
        var (from, to) = span();
        float left = Math.Max(0, (from < to ? to : src.Clip.Seconds) - src.Seconds);
        label.Text = left.ToString("0.0", CultureInfo.InvariantCulture);
    }
}
