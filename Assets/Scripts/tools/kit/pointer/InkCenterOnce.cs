namespace Tarnwel;

/// <summary>Centres the letters of a label vertically in its rectangle as soon as it has a text.</summary>
public sealed class InkCenterOnce : Component
{
    /// <summary>The label with the text.</summary>
    public Label ink;

    protected override void OnLate()
    {
        if (ink.Lives())
        {
            if (string.IsNullOrWhiteSpace(ink.Text)) return;
            SoundForge.CenterInk(ink);
        }
        Enabled = false;
    }
}
