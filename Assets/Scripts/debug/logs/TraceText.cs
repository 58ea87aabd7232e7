using System.Text;

namespace Tarnwel;

/// <summary>Appends labelled numbers. An interpolated text would box each of them until the runtime has optimised it.</summary>
public static class TraceText
{
    /// <summary>More characters than any float takes.</summary>
    const int LONGEST = 48;

    public static StringBuilder Whole(this StringBuilder text, string label, float value) =>
        text.Append(label).Append(GameTrace.R(value));

    public static StringBuilder Number(this StringBuilder text, string label, float value, string format = "0.#")
    {
        Span<char> digits = stackalloc char[LONGEST];
        value.TryFormat(digits, out int length, format);
        return text.Append(label).Append(digits[..length]);
    }

    public static StringBuilder If(this StringBuilder text, bool holds, string word) => holds ? text.Append(word) : text;
}
