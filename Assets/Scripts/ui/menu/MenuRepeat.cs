namespace Tarnwel;

/// <summary>Steps again and again while a direction is held. Menus run while time stands still, so it counts real seconds.</summary>
struct MenuRepeat
{
    const float REPEAT_DELAY = 0.4f, REPEAT_STEP = 0.09f;

    /// <summary>A frame that hangs doesn't make a short press a long one.</summary>
    const float LONGEST_FRAME = 0.1f;

    float held, wait;

    /// <summary>Asked every frame; true in those that step. The press itself isn't among them.</summary>
    public bool Steps(bool holding)
    {
        if (!holding)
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
