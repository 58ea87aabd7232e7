namespace Tarnwel;

/// <summary>Centres a text by its ink as soon as there is any.</summary>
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
