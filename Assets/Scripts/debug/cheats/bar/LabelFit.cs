namespace Tarnwel;

/// <summary>Fits a caption's plate to its text when that changes. Whoever makes the plate fits it to the first text.</summary>
public sealed class LabelFit : Component
{
    /// <summary>Pixels of a plate's width besides its text and the margins.</summary>
    const float SPARE = 2;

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
        back.Size = back.Size with { X = WidthFor(text, pad) };
    }

    /// <summary>Returns the width of a plate for a text, with a margin at each end.</summary>
    public static float WidthFor(Label caption, float margin) => MathF.Ceiling(caption.PreferredWidth) + SPARE + 2 * margin;
}
