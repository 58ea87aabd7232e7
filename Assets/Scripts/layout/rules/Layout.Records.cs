namespace Tarnwel;

public static partial class Layout
{
    /// <summary>Whether a thing must stay in view, may be hidden by others, or doesn't count.</summary>
    public enum Role { Key, Loose, Skip }

    /// <summary>What the planner knows of a class of things.</summary>
    /// <param name="Half">Least half width in pixels; 0 if the picture alone decides.</param>
    /// <param name="Height">Least height in pixels. A higher picture counts instead.</param>
    /// <param name="Building">Whether no props may stand behind it or right beside it.</param>
    public sealed record Passport(string Title, Role Role, float Half, float Height, bool Building);

    /// <summary>The area around a thing that must stay in clear view.</summary>
    public struct Window
    {
        public string Title;

        /// <summary>The ground that the thing itself takes.</summary>
        public float SpanLo, SpanHi;

        /// <summary>The window with some room around the thing, so that it is seen.</summary>
        public float Lo, Hi, Top;

        /// <summary>
        /// Loose: the thing may be hidden by others, so its window bars nothing. Building: see <see cref="Passport"/>.
        /// </summary>
        public bool Loose, Building;

        public readonly float X => (SpanLo + SpanHi) / 2;
    }

    /// <summary>Something that stands wrongly.</summary>
    public struct Trouble
    {
        /// <summary>The thing's name, and what is wrong with its place.</summary>
        public string What, With;

        /// <summary>Numbers of the windows that the trouble is about, −1 for none.</summary>
        public int Key, Other;

        /// <summary>The area to be marked: world x of its ends, and its height.</summary>
        public float Lo, Hi, Top;

        public readonly float X => (Lo + Hi) / 2;
        public override readonly string ToString() => $"{What} у {Maths.RoundInt(X)} — {With}";
    }

    /// <summary>A place for a ruined house. Its kind and seed tell how to build it.</summary>
    public struct Spot
    {
        public Bulk Bulk;
        public string Kind;
        public float X;
        public int Seed;

        /// <summary>Row of the house in its block, 0 for the front one.</summary>
        public int Depth;

        /// <summary>Number of the block to which the house belongs.</summary>
        public int Block;
    }
}
