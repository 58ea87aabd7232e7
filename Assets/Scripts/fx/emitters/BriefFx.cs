namespace Tarnwel;

/// <summary>An effect that draws itself for a moment and is gone.</summary>
public abstract class BriefFx : Component
{
    /// <summary>Seconds, and the part of them that is over.</summary>
    protected float life = 1, t;

    protected abstract void Draw(Painter painter);

    protected static float R(float from, float to) => SharedRandom.Range(from, to);

    /// <summary>Quick at first, then slower and slower.</summary>
    protected static float EaseOut(float k) => 1 - (1 - k) * (1 - k);

    protected static Vector2 Whole(Vector2 at) => new(Maths.Round(at.X), Maths.Round(at.Y));

    protected override void OnFrame()
    {
        t += Fx.Dt / life;
        if (t >= 1) Object.Discard();
        else if (Painter.I is { } painter) Draw(painter);
    }
}
