namespace Tarnwel;

// How marks and switches look when they are on or off, and how times are written.
public static partial class MusicBoard
{
    /// <param name="track">The groove in which the switch's knob slides, not a piece of music.</param>
    internal static void PaintSwitch(UiObject track, bool on)
    {
        track.Get<Image>().Color = on ? BLUE : SWITCH_OFF;
        ((UiObject)track.Children[0]).Place = new(on ? 18 : 2, -2);
    }

    /// <summary>Paints a like or dislike, which is filled while it is on.</summary>
    internal static void PaintMark(Label glyph, bool on, Color color, Color idle)
    {
        var fill = glyph.Object.Parent.Find("fill");
        if (fill.Lives())
        {
            fill.Active = on;
            fill.Get<RawImage>().Color = color;
        }
        glyph.Enabled = !on || !fill.Lives();
        glyph.Color = on ? color : idle;
    }

    /// <summary>Paints the switch that puts a track or an album in the queue: blue for on, red for off.</summary>
    /// <param name="known">False to paint it dim, because there is no track or its album is off.</param>
    internal static void PaintPower(Label glyph, bool known, bool on)
    {
        var color = !known ? DIM : on ? BLUE : BAD;
        glyph.Color = color;
        glyph.Object.Parent.Find("ring").Get<Image>().Color = color.WithAlpha(known ? 0.95f : 0.1f);
        glyph.Object.Parent.Find("glow").Get<Image>().Color = color.WithAlpha(known ? 0.04f : 0);
    }

    /// <summary>Writes seconds as minutes and seconds.</summary>
    internal static string Clock(float seconds)
    {
        int whole = float.IsFinite(seconds) ? Math.Max(0, Maths.RoundInt(seconds)) : 0;
        return TextPool.Of($"{whole / 60}:{whole % 60:00}");
    }

    /// <summary>Seconds that a track takes, with all rounds of its loop.</summary>
    internal static float PlayLength(MusicLibrary.Track t)
    {
        float single = ClipLength(t, t.Single);
        if (!t.HasLoop || !t.Loops) return single;
        return ClipLength(t, t.Intro) + t.Rounds * ClipLength(t, t.Loop) + (t.EndsWithSingle ? single : 0);
    }

    static float ClipLength(MusicLibrary.Track t, string stem) => MusicClips.Load(t.PathOf(stem))?.Seconds ?? 0;
}
