namespace Tarnwel;

/// <summary>An effect that draws itself for a moment and is gone.</summary>
public abstract class BriefFx : Component
{
    /// <summary>Seconds, and the part of them that is over.</summary>
    protected float life = 1, t;

    protected abstract void Draw(Painter painter);

    protected override void OnFrame()
    {
        t += Fx.Dt / life;
        if (t >= 1) Object.Discard();
        else if (Painter.I is { } painter) Draw(painter);
    }
}
