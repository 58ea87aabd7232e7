namespace Tarnwel;

/// <summary>Reports a control's hint while the pointer is over it, and an empty text after that.</summary>
public sealed class HoverTip : Component, IHover
{
    string text;
    Action<string> show;
    bool over;

    public void Init(string tip, Action<string> onShow) => (text, show) = (tip, onShow);

    /// <summary>Changes the tip, even while it is shown.</summary>
    public void Retip(string tip)
    {
        text = tip;
        if (over) Tell(true);
    }

    public void OnEnter(PointerEvent e) => Tell(true);
    public void OnExit(PointerEvent e) => Tell(false);

    protected override void OnHide()
    {
        if (over) Tell(false);
    }

    void Tell(bool hovered)
    {
        over = hovered;
        show?.Invoke(over ? text : "");
    }
}
