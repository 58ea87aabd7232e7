/*
 * Holds the running fades, at most one for each graphic, and moves them along by real time,
 * whatever the time scale.
 */
namespace Tarnwel.Engine;

/// <summary>Graphics whose tint is changing slowly to another one.</summary>
static class TintFades
{
    record struct Fade(Graphic Graphic, Color From, Color To, double Start, float Seconds);

    static readonly List<Fade> running = [];

    public static void Start(Graphic graphic, Color to, float seconds)
    {
        Stop(graphic);
        // Sets out from the present tint, so a fade that replaces a running one doesn't jump.
        if (graphic.Tint != to) running.Add(new(graphic, graphic.Tint, to, Time.RealNow, seconds));
    }

    public static void Stop(Graphic graphic)
    {
        for (int i = running.Count - 1; i >= 0; i--)
            if (running[i].Graphic == graphic) running.RemoveAt(i);
    }

    public static void Frame()
    {
        // Backwards, since RemoveAt shifts only entries already handled.
        for (int i = running.Count - 1; i >= 0; i--)
        {
            Fade fade = running[i];
            // For example, 0.5 seconds into a fade of 2 gives 0.25.
            float done = Maths.Clamp01((float)(Time.RealNow - fade.Start) / fade.Seconds);
            if (fade.Graphic.Lives()) fade.Graphic.SetTint(Color.Lerp(fade.From, fade.To, done));
            if (done >= 1 || !fade.Graphic.Lives()) running.RemoveAt(i);
        }
    }
}
