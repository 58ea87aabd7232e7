namespace Tarnwel;

/// <summary>Marks of a glyph and a number, as "zoom 2", drawn pixel by pixel so that they stay sharp.</summary>
public static partial class CheatIcons
{
    public enum MarkIcon { LoupePlus, LoupeMinus, Clock, None }

    /// <summary>The pictures for one size, as rows of text.</summary>
    public sealed partial class MarkSet
    {
        public float Grid, Left, DigitX;
        [Unbuilt] public float Width => 0;

        [Unbuilt] public string[] Icon(MarkIcon icon) => null;
        [Unbuilt] public string[] Number(string number) => null;
    }

    /// <summary>The set that fits a button of this many screen pixels best, k times enlarged.</summary>
    [Unbuilt]
    public static MarkSet PickMarks(float px, out int k)
    {
        k = 1;
        return null;
    }

    [Unbuilt] public static Sprite PixelSprite(string[] rows) => null;
}
