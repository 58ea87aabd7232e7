namespace Tarnwel;

/// <summary>Puts the letters of a text halfway up its rectangle as soon as there are any.</summary>
public sealed class InkCenterOnce : Component
{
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
