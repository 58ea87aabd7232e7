namespace Tarnwel;

public sealed partial class ReleaseMenu
{
    /// <summary>The parts of the page that can be chosen.</summary>
    public enum SlotFocus { Card, Play, Wipe, Back }

    sealed class SlotCard
    {
        public Item Item;

        /// <summary>
        /// The plate behind, the picture in grey and in colour, and the frames of an empty slot and of the one in play.
        /// </summary>
        public Image Shade, Grey, Shot, Frame, Live;

        /// <summary>Signs that act out how a party is thrown away: a disk, an arrow, and a bin with its lid.</summary>
        public Image Disk, Arrow, Body, Lid;

        /// <summary>
        /// The line that runs around the card while its party is thrown away, the play button's plate, and the shine of Live.
        /// </summary>
        public Image Ring, Badge, Glow;

        /// <summary>A sun, and beside it the number of the party's sol.</summary>
        public Label Sun, Sol;

        /// <summary>The marks of the achievements.</summary>
        public Image[] Ach;

        /// <summary>The picture that Ring shows.</summary>
        public HoldRing Hold;

        /// <summary>Id of the party in the slot, empty for none.</summary>
        public string Party = "";
        public bool Filled;

        /// <summary>The party's sol, and the one that the label Sol shows (−1 for none yet).</summary>
        public int Sols, SolsShown = -1;

        /// <summary>For each achievement: whether the party has it, and the frame of its icon then.</summary>
        public readonly bool[] Got = new bool[ACH_N];
        public readonly int[] Icon = new int[ACH_N];

        /// <summary>The party's picture in colour and in grey. The card discards them.</summary>
        public Texture ShotTex, GreyTex;

        /// <summary>The night sky that an empty slot shows.</summary>
        public Material Sky;

        /// <summary>
        /// From 0 to 1: how brightly the card is lit, and how far its play button and the picture of an empty slot have appeared.
        /// </summary>
        public float Lit, BadgeK, Born = 1;
    }

    /// <summary>Number of achievements that a card can show.</summary>
    public static int ACH_N => StatsWindow.ACHIEVED.Length;
}
