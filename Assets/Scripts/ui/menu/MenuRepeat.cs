namespace Tarnwel;

/// <summary>Steps again and again while a direction is held. Menus run while time stands still, so it counts real seconds.</summary>
struct MenuRepeat
{
    const float REPEAT_DELAY = 0.4f, REPEAT_STEP = 0.09f;

    float held, wait;

    /// <summary>Asked every frame; true in those that step. The press itself isn't among them.</summary>
    public bool Steps(bool holding)
    {
        if (!holding)
        {
            held = wait = 0;
            return false;
        }
        held += Time.RealDelta;
        if (held < REPEAT_DELAY) return false;
        wait -= Time.RealDelta;
        if (wait > 0) return false;
        wait += REPEAT_STEP;
        return true;
    }
}
