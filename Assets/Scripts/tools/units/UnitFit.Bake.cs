namespace Tarnwel;

/// <summary>Edits become part of the program when they are written into its source.</summary>
public static partial class UnitFit
{
    /// <summary>Edits read from the file, and those dropped because the program has moved on.</summary>
    [Lasting("конструктор юнитов"), Unbuilt] public static int Taken { get; private set; }
    [Lasting("конструктор юнитов"), Unbuilt] public static int Dropped { get; private set; }

    /// <summary>Some joint was moved and isn't in the source yet.</summary>
    [Unbuilt] public static bool Changed => false;

    /// <summary>Answers how many joints were written, and what went wrong when it fails.</summary>
    [Unbuilt]
    public static bool BakeToSource(out int done, out string trouble)
    {
        done = 0;
        trouble = "";
        return false;
    }

    /// <summary>Writes every joint of every unit to the log.</summary>
    [Unbuilt] public static void Check() { }
}
