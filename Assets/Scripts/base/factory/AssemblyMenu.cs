namespace Tarnwel;

/// <summary>A menu of pictures that leads a developer through a few choices.</summary>
public static partial class AssemblyMenu
{
    public sealed record Step(string Title, List<Option> Options);
    public sealed record Option(string Title, Sprite Icon);

    /// <summary>The picture of what the chosen options make, the lowest layer first.</summary>
    public delegate List<(Sprite sprite, Vector2 offset)> Preview(int[] chosen);

    /// <summary>Some step leaves a choice.</summary>
    [Unbuilt] public static bool Any(List<Step> steps) => false;

    /// <summary>Ends with the chosen option of each step, −1 where there was nothing to choose.</summary>
    [Unbuilt]
    public static void Open(UiObject host, Vector2 screen, List<Step> steps, Preview preview, Action<int[]> done) { }

    /// <summary>Puts sprites together into one picture, centred.</summary>
    [Unbuilt] public static UiObject Picture(UiObject parent, List<(Sprite sprite, Vector2 offset)> parts) => null;

    /// <summary>Scales a picture into a square box.</summary>
    [Unbuilt] public static void Fit(UiObject node, float box) { }

    /// <summary>The first sprite of a sheet, none without the sheet.</summary>
    [Unbuilt] public static Sprite First(string sheet) => null;

    /// <summary>Does something at the place of a right click.</summary>
    public sealed partial class RightPress : Component
    {
        [Unbuilt] public void Init(Action<Vector2> click) { }
    }
}
