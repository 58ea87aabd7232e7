namespace Tarnwel;

/// <summary>
/// Gives a field its row in the settings editor. Fields without this mark are saved and loaded, but not shown.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ParamAttribute : Attribute
{
    const float WHITE = 0xFFFFFF;

    public string Title { get; }
    public string Hint { get; }

    /// <summary>
    /// Ends of the row's slider. A single number may be typed beyond them, but not the numbers of a row that holds several.
    /// NumberGate goes by them too: from a file it takes nothing that lies more than ten times as far out.
    /// </summary>
    public float Min { get; }
    public float Max { get; }
    public float Step { get; }
    public string Unit { get; }

    /// <summary>Texts of the choices, if the row offers any; the field then holds the index of the chosen one.</summary>
    public string[] Options { get; }

    /// <summary>True if the field holds a colour as 0xRRGGBB.</summary>
    public bool IsColor { get; }

    /// <summary>True if a new value takes effect only when a party or a world is set up.</summary>
    public bool Restart { get; }

    public ParamAttribute(string title, string hint, float min, float max, float step, string unit = "", bool restart = false)
    {
        Title = title;
        Hint = hint;
        Min = min;
        Max = max;
        Step = step;
        Unit = unit;
        Restart = restart;
    }

    public ParamAttribute(string title, string hint, bool color) : this(title, hint, min: 0, WHITE, step: 1) => IsColor = color;

    public ParamAttribute(string title, string hint, params string[] options) : this(title, hint, 0, options.Length - 1, 1) =>
        Options = options;

    public ParamAttribute(string title, string hint, bool restart, string first, string second)
        : this(title, hint, 0, 1, 1, "", restart) => Options = [first, second];
}
