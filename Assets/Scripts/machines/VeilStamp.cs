namespace Tarnwel;

/// <summary>Hides the white highlight of a machine or of a wrecked titan's part, once nobody refreshes it any more.</summary>
public sealed class VeilStamp : Component
{
    /// <summary>Number of the frame in which the highlight was last refreshed.</summary>
    public int Frame;
    SpriteRenderer veil;

    protected override void OnLate()
    {
        veil ??= Object.Get<SpriteRenderer>();
        if (veil.Enabled && Frame < Time.Frame) veil.Enabled = false;
    }
}
