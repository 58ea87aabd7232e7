namespace Tarnwel;

/// <summary>Small square pictures of robots, walkers and pets.</summary>
public static partial class RobotAvatar
{
    [Unbuilt] public static float EditorWidth => 0;
    [Unbuilt] public static float EditorHeight => 0;

    /// <summary>Fills a box with the editor that frames the pictures.</summary>
    [Unbuilt] public static void Editor(UiObject box, Action saved) { }

    /// <summary>Puts the picture of a robot, or of the hero, into a box.</summary>
    [Unbuilt] public static void Fit(UiObject cell, RobotPicker.Unit unit, float box, Vector2 anchor, Vector2 at) { }

    public static string WalkerKey(string id) => "walker:" + id;
    public static string PetKey(string key) => "pet:" + key;
    [Unbuilt] public static Sprite WalkerSprite(string id) => null;
    [Unbuilt] public static Sprite PetSprite(string key) => null;

    /// <summary>Paints a button's face, framed as the key has it.</summary>
    [Unbuilt] public static Action<UiObject, Color> Icon(string key, Sprite sprite) => (_, _) => { };
}
