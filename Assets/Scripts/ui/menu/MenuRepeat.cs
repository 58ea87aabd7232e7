namespace Tarnwel;

/// <summary>
/// Steps again and again while a direction is held. Menus run while time stands still, so it counts real seconds.
/// </summary>
struct MenuRepeat
{
    /// <summary>Seconds until a held direction begins to repeat, and between two steps then.</summary>
    const float REPEAT_DELAY = 0.4f, REPEAT_STEP = 0.09f;

    /// <summary>
    /// Seconds that one frame counts for at most, so that a short press in a slow frame doesn't become a long one.
    /// </summary>
    const float LONGEST_FRAME = 0.1f;

    /// <summary>Seconds for which the direction has been held, and until the next step.</summary>
    float held, wait;

    /// <summary>Returns whether to step in this frame; is called every frame. The press itself doesn't count as a step.</summary>
    /// <param name="pressed">
    /// Whether a direction was pressed in this frame. Without that nothing repeats: the key that led to a page may still be down.
    /// </param>
    public bool Steps(bool holding, bool pressed)
    {
        if (!holding || held <= 0 && !pressed)
        {
            held = wait = 0;
            return false;
        }
        float dt = Math.Min(Time.RealDelta, LONGEST_FRAME);
        held += dt;
        if (held < REPEAT_DELAY) return false;
        wait -= dt;
        if (wait > 0) return false;
        wait += REPEAT_STEP;
        return true;
    }
}
