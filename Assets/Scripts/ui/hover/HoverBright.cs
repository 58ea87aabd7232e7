namespace Tarnwel;

/// <summary>Gives a text its full colour while the pointer is over it.</summary>
public sealed class HoverBright : Component, IHover
{
    /// <summary>Saturation below which a text counts as grey, and turns white.</summary>
    const float GREY_BELOW = 0.2f;

    Label target;
    Color baseColor, hot;
    bool over;

    public void Init(Label text) => target = text;

    public void OnEnter(PointerEvent e)
    {
        if (!target.Lives()) return;
        baseColor = target.Color;
        var (hue, saturation, _) = Maths.ToHsv(baseColor);
        target.Color = hot = saturation < GREY_BELOW ? Color.White : Maths.FromHsv(hue, 1, 1);
        over = true;
    }

    public void OnExit(PointerEvent e) => Leave();
    protected override void OnHide() => Leave();

    /// <summary>Restores the text's colour, unless it has been given another one meanwhile.</summary>
    void Leave()
    {
        if (over && target.Lives() && Maths.Near(target.Color, hot)) target.Color = baseColor;
        over = false;
    }
}
