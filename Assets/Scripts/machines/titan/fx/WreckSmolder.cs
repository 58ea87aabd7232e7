namespace Tarnwel;

/// <summary>A titan's wreck smoulders.</summary>
[NotSaved("тлеющие обломки: догорают за минуту")]
public sealed partial class WreckSmolder : Component
{
    /// <summary>How many there are.</summary>
    [Party] public static int Live;
}
