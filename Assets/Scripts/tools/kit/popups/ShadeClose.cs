namespace Tarnwel;

/// <summary>The shade behind a popup: a click on it closes the popup.</summary>
public sealed class ShadeClose : Component, IPointerDown, IPointerUp
{
    /// <summary>Seconds after opening in which a hasty second click doesn't count.</summary>
    const float GUARD = 0.25f;

    Action close;

    /// <summary>armed: a press after GUARD waits for its release. through: the click also reaches what lies below.</summary>
    bool armed, through;

    /// <summary>When the popup opened, on the clock of Time.RealNow.</summary>
    double since;

    /// <summary>Sets what closes the popup. With passThrough the click also reaches what lies below the shade.</summary>
    public void Init(Action onClose, bool passThrough = false) => (close, through) = (onClose, passThrough);

    public void Close()
    {
        close?.Invoke();
        // Until the frame ends, a discarded shade is still there, and would be taken for that of an open popup.
        if (this.Lives()) Object.Active = false;
    }

    protected override void OnShow() => (armed, since) = (false, Time.RealNow);

    public void OnPointerDown(PointerEvent e) => armed = Time.RealNow - since > GUARD;

    public void OnPointerUp(PointerEvent e)
    {
        if (!armed || e.Over != Object) return;
        armed = false;
        Close();
        if (!through) return;
        List<Graphic> hits = [];
        UiEvents.CollectHits(e.Position, hits);
        if (hits.Find(hit => hit.Object.GetAbove<ShadeClose>() != this) is { } below)
            UiEvents.Send<IClick>(below.Object, e, static (taker, click) => taker.OnClick(click));
    }
}
