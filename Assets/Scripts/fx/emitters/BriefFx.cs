namespace Tarnwel;

/// <summary>An effect that draws itself for a moment and is gone.</summary>
public abstract class BriefFx : Component
{
    /// <summary>life: seconds that the effect lasts. t: share of its life that is over.</summary>
    protected float life = 1, t;

    /// <summary>Draws the effect as it looks at "t". Called in every frame of its life.</summary>
    protected abstract void Draw(Painter painter);

    /// <summary>Called when the life is over: removes the effect, or puts it away to be used again.</summary>
    protected virtual void End() => Object.Discard();

    protected override void OnFrame()
    {
        t += Fx.Dt / life;
        if (t >= 1) End();
        else if (Painter.I is { } painter) Draw(painter);
    }
}
