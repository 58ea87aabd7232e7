namespace Tarnwel;

/// <summary>Cards that show achievements, one by one or all on a shelf.</summary>
public sealed partial class AchievementToast : Component
{
    public static AchievementToast I;

    [Unbuilt] public static bool ShelfOpen => false;

    [Unbuilt] public static void Create(SceneObject parent) { }

    /// <summary>Shows a card as if it had just been earned.</summary>
    [Unbuilt] public static void Preview(string id) { }
    [Unbuilt] public static void ShowShelf(float baseY) { }
    [Unbuilt] public static void ScrollShelf(float steps) { }
    [Unbuilt] public static void HideShelf() { }
}
