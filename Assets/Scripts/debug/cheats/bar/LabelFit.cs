namespace Tarnwel;

/// <summary>Fits a caption's plate to its text when that changes. Whoever makes the plate fits it to the first text.</summary>
public sealed class LabelFit : Component
{
    Label text;
    UiObject back;
    float pad;
    string shown;

    public void Init(Label caption, UiObject plate, float margin) =>
        (text, back, pad, shown) = (caption, plate, margin, caption.Text);

    protected override void OnLate()
    {
        if (!text.Lives() || text.Text == shown) return;
        shown = text.Text;
        back.Size = back.Size with { X = MathF.Ceiling(text.PreferredWidth) + 2 + 2 * pad };
    }
}
