namespace Tarnwel;

// The sounds of the screen's show.
public sealed partial class ShuttleLoader
{
    public static readonly string[] Sounds =
    [
        "loader_plates_open", "loader_screen_on", "loader_glyph", "loader_dot", "loader_bar", "loader_done", "loader_screen_off",
        "loader_plates_close", "loader_snow",
    ];

    /// <summary>The sounds that are played when the show reaches a frame.</summary>
    static readonly (int Frame, string Clip)[] CUES =
    [
        (0, "loader_plates_open"), (ON, "loader_screen_on"), (SNOW, "loader_snow"), (DONE, "loader_done"),
        (OFF, "loader_screen_off"), (SHUT, "loader_plates_close"),
    ];

    /// <summary>Seconds in which the filling bar's hum comes and goes.</summary>
    const float HUM_FADE = 0.15f;

    /// <summary>Pitch of the bar's hum at the start and at the end of the progress.</summary>
    const float HUM_LOW = 0.85f, HUM_HIGH = 1.15f;

    /// <summary>Volume of the hum of the filling bar, 0 to 1; not how full the bar is.</summary>
    float bar;

    /// <summary>
    /// Plays the sounds of all frames after "from", up to "to": by the voice that the screen was given, or else at its place in
    /// the world.
    /// </summary>
    /// <param name="moving">Whether the show goes on; the bar hums only then.</param>
    void PlaySounds(int from, int to, bool moving, float dt)
    {
        foreach (var (frame, clip) in CUES)
            if (from < frame && frame <= to) Once(clip);
        var (before, now) = (Lines(from), Lines(to));
        if (now.Glyphs > before.Glyphs) Once("loader_glyph");
        if (now.Dots > before.Dots) Once("loader_dot");

        bar = Maths.Toward(bar, moving && now.Bar ? 1 : 0, dt / HUM_FADE);
        float pitch = Maths.Lerp(HUM_LOW, HUM_HIGH, (to - OPEN) / (float)PROG);
        var at = Renderer.Object.Position;
        if (voice != null) voice.Hold("loader_bar", bar, pitch);
        else if (bar > 0.01f) Sfx.Hold(Renderer, "loader_bar", at.X, bar, pitch, at.Y);
    }

    void Once(string clip)
    {
        if (voice != null) voice.Once(clip);
        else Sfx.At(clip, Renderer.Object.Position.X, Renderer.Object.Position.Y);
    }
}
