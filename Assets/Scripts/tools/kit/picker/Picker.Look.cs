namespace Tarnwel;

public static partial class Picker
{
    /// <summary>What a palette offers besides its items, and how it behaves.</summary>
    public sealed class Look
    {
        /// <summary>Whether to show the biomes to filter by, a search box, and the tools for sorting.</summary>
        public bool Biomes, Search, Tools;

        /// <summary>Number of columns; with Tools the number chosen by a tool counts instead.</summary>
        public int Cols = 3;

        /// <summary>Whether the palette stays open after a click elsewhere.</summary>
        public bool Stay;

        /// <summary>Whether the palette opens over the thing that was clicked, and not below it.</summary>
        public bool Cover;

        /// <summary>Canvas units from the overlay's top to the palette; NaN to place it by the thing that was clicked.</summary>
        public float Top = float.NaN;

        /// <summary>Whether the wheel sets how many of an item are wanted.</summary>
        public bool Count;

        /// <summary>Called when the palette is closed by hand, but not when code destroys the shade that Open returned.</summary>
        public Action Closed;

        /// <summary>Action of the skull button, which removes all things of the palette's sort from the world.</summary>
        public Action Reap;
        public Color ReapTint = Color.White;

        /// <summary>First part of the key under which the palette's place and pin are remembered.</summary>
        public string Kind = "";
    }
}
