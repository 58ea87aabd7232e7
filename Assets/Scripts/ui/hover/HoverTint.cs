namespace Tarnwel;

/// <summary>Colours a control while the pointer is over it.</summary>
public sealed class HoverTint : Component, IHover
{
    Graphic[] targets = [];
    Color cold, hot;

    public void Init(Graphic[] paint, Color normal, Color lit)
    {
        (targets, hot) = (paint, lit);
        Recolor(normal);
    }

    /// <summary>Shows the new normal colour at once, even under the pointer.</summary>
    public void Recolor(Color normal) => Paint(cold = normal);

    public void OnEnter(PointerEvent e) => Paint(hot);
    public void OnExit(PointerEvent e) => Paint(cold);
    protected override void OnHide() => Paint(cold);

    void Paint(Color color)
    {
        foreach (var target in targets)
            if (target.Lives()) target.Color = color;
    }
}
