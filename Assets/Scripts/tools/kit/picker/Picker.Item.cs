namespace Tarnwel;

public static partial class Picker
{
    public sealed class Item
    {
        /// <summary>The item's name, and the small line below it.</summary>
        public string Title = "", Sub = "";

        /// <summary>The title's colour while the item is neither chosen nor taken; null for the usual one.</summary>
        public Color? Tint;

        /// <summary>Paints the picture within a parent, in a square of the given side, anchor and place.</summary>
        public Action<UiObject, float, Vector2, Vector2> Avatar;

        /// <summary>An icon in place of the picture.</summary>
        public string Glyph;

        /// <summary>Whether the item is the current choice.</summary>
        public bool On;

        /// <summary>Whether the item is taken already and can't be chosen.</summary>
        public bool Held;

        /// <summary>Returns whether the item belongs to a biome with one of these numbers; null if it belongs to all.</summary>
        public Func<HashSet<int>, bool> LivesOn;

        public Action Click;

        /// <summary>
        /// Choices that follow the click on its arrow, and their preview. Built: called with the index of what was chosen in each
        /// step, AssemblyMenu.ANY for a skipped one.
        /// </summary>
        public List<AssemblyMenu.Step> Steps;
        public AssemblyMenu.Preview Preview;
        public Action<int[]> Built;

        /// <summary>
        /// Called when the item was dragged out of the panel, with the point of the screen where it was let go.
        /// </summary>
        public Action<Vector2> Drop;
    }
}
