namespace Tarnwel;

/// <summary>The code that opens the titan's shaft: four different glyphs out of sixteen.</summary>
public static class TitanKey
{
    public const int LENGTH = 4;

    [Party] public static int[] Code = new int[LENGTH];

    /// <summary>True once a player has seen the code.</summary>
    [Party] public static bool Found;

    /// <summary>Takes a saved code; if that isn't valid, makes a new one, which nobody has seen.</summary>
    public static void Begin(int[] saved, bool found)
    {
        bool valid = saved is { Length: LENGTH } && Array.TrueForAll(saved, glyph => glyph is >= 0 and < CodePad.GLYPH_COUNT);
        (Code, Found) = valid ? ([.. saved], found) : (Roll(), false);
    }

    public static int[] Roll() => Fill(new int[LENGTH], 0, Dice.Range);

    /// <summary>Fills the code from one place to its end with random glyphs, each unlike all before it.</summary>
    /// <param name="range">Draws a number, from its first argument to just below the second.</param>
    internal static int[] Fill(int[] code, int from, Func<int, int, int> range)
    {
        for (int i = from; i < code.Length; i++)
            do code[i] = range(0, CodePad.GLYPH_COUNT);
            while (code.AsSpan(0, i).Contains(code[i]));
        return code;
    }
}
