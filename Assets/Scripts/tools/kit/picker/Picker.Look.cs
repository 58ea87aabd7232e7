namespace Tarnwel;

public static partial class Picker
{
    public sealed class Look
    {
        /// <summary>Shows the biomes to filter by, a search box, and the tools for sorting.</summary>
        public bool Biomes, Search, Tools;
        public int Cols = 3;

        /// <summary>A click elsewhere doesn't close it.</summary>
        public bool Stay;

        /// <summary>Opens over the thing that was clicked, not below.</summary>
        public bool Cover;

        /// <summary>How far below the overlay's top it begins.</summary>
        public float Top = float.NaN;

        /// <summary>The wheel sets how many are wanted.</summary>
        public bool Count;

        public Action Closed;

        /// <summary>The skull: clears the world of all these things.</summary>
        public Action Reap;
        public Color ReapTint = Color.White;

        /// <summary>Names the place and the pins that it remembers.</summary>
        public string Kind = "";
    }
}
