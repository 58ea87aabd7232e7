namespace Tarnwel.Engine;

/// <summary>A vertical scrollbar. Its thumb shows which part of the content is visible.</summary>
public sealed class Scrollbar : Selectable, IMayDrag, IDrag
{
    /// <summary>Minimum length of the thumb, as a part of the bar.</summary>
    const float LEAST_SHARE = 0.02f;

    float value = 1, share = 1;

    /// <summary>Where the thumb was grabbed, above its lower end, as a part of the bar.</summary>
    float grip;

    /// <summary>The view that the bar moves.</summary>
    internal ScrollView? view;

    /// <summary>The thumb. It lies on the bar's track, its parent.</summary>
    public UiObject? Handle { get; set { field = value; Place(); } }

    /// <summary>Which part of the content is visible: from 0 for its lower end to 1 for its upper one.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (!Show(value, share)) return;
            view.Alive()?.FollowBar(this.value);
            Changed?.Invoke(this.value);
        }
    }

    /// <summary>Length of the thumb, as a share of the bar.</summary>
    public float Share { get => share; set => Show(this.value, value); }

    /// <summary>True to hide the bar while all of the content is visible.</summary>
    public bool HidesWhenAllFits { get; set; }

    /// <summary>Raised when the player or code changes <see cref="Value"/>, but not when the bar only follows its view.</summary>
    public event Action<float>? Changed;

    UiObject Track => Handle.Alive()?.Parent as UiObject ?? Box;

    /// <summary>Moves the thumb without telling anyone; returns whether the value changed.</summary>
    internal bool Show(float newValue, float newShare)
    {
        newValue = Maths.Clamp01(newValue);
        newShare = Math.Clamp(newShare, LEAST_SHARE, 1);
        bool changed = newValue != value;
        if (!changed && newShare == share) return false;
        (value, share) = (newValue, newShare);
        Place();
        return changed;
    }

    void Place()
    {
        if (!Handle.Lives()) return;
        float low = value * (1 - share);
        Handle.AnchorMin = Handle.AnchorMin with { Y = low };
        Handle.AnchorMax = Handle.AnchorMax with { Y = low + share };
    }

    /// <summary>Grabs the thumb where it was pressed. If the bar was pressed elsewhere, the thumb jumps to the pointer.</summary>
    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!Pressed || !Where(e.Position, out float at)) return;
        float low = value * (1 - share);
        grip = at >= low && at <= low + share ? at - low : share / 2;
        Follow(e.Position);
    }

    public void OnMayDrag(PointerEvent e) => e.UsesThreshold = false;

    public void OnDrag(PointerEvent e)
    {
        if (Pressed && Usable) Follow(e.Position);
    }

    void Follow(Vector2 screen)
    {
        if (share < 1 && Where(screen, out float at)) Value = (at - grip) / (1 - share);
    }

    /// <summary>Finds how far up the bar a point of the screen lies: 0 at its lower end, 1 at its upper one.</summary>
    bool Where(Vector2 screen, out float up)
    {
        up = 0;
        Rect track = Track.Rect;
        if (track.H <= 0 || !Track.TryLocal(screen, out Vector2 at)) return false;
        up = (at.Y - track.Y) / track.H;
        return true;
    }
}
