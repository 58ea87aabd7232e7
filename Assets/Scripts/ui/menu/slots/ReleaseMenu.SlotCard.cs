namespace Tarnwel;

public sealed partial class ReleaseMenu
{
    /// <summary>What the choice on a card stands on.</summary>
    public enum SlotFocus { Card, Play, Wipe, Back }

    /// <summary>A save slot.</summary>
    sealed class SlotCard
    {
        public Item It;

        /// <summary>The plate behind, the picture in grey and in colour, and its frames.</summary>
        public Image Shade, Grey, Shot, Frame, Live;

        /// <summary>Three signs that act out how a party is thrown away.</summary>
        public Image Disk, Arrow, Body, Lid;
        public Image Ring, Badge, Glow;
        public Label Sun, Sol;
        public Image[] Ach;
        public HoldRing Hold;

        /// <summary>The party in the slot, empty for none.</summary>
        public string Party = "";
        public bool Filled;
        public int Sols, SolsShown = -1;
        public readonly bool[] Got = new bool[ACH_N];
        public readonly int[] Icon = new int[ACH_N];

        /// <summary>Owned by the card.</summary>
        public Texture ShotTex, GreyTex;

        /// <summary>The night over an empty slot.</summary>
        public Material Sky;

        /// <summary>From 0 to 1: how brightly it is lit, how far its badge and the face of an empty slot have come out.</summary>
        public float Lit, BadgeK, Born = 1;
    }

    /// <summary>How many marks a card has room for.</summary>
    public static int ACH_N => StatsWindow.ACHIEVED.Length;
}
