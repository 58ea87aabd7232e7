namespace Tarnwel;

public sealed partial class SoundForge
{
    /// <summary>The widgets of one sound's row that change their looks.</summary>
    sealed class RowView
    {
        /// <summary>The row, the tint that it has while it is the focused one, and the heart at its left.</summary>
        public UiObject Box, Focus, LikeArt;

        /// <summary>
        /// PlayIcon: plays the accepted variant, and is there only if the row has one. NewIcon: the dot of a row in which a
        /// variant hasn't been heard yet.
        /// </summary>
        public UiObject PlayIcon, NewIcon;

        /// <summary>Stripes over the whole row while it is crossed out.</summary>
        public UiObject CrossedOut;

        /// <summary>Stripes and a sign at the left of a row in which no variant is accepted yet.</summary>
        public UiObject Warn, WarnIcon;

        /// <summary>
        /// The buttons that open the accepted variant's knobs, drop all undecided variants, play the sound over and over, and
        /// vary its pitch at random.
        /// </summary>
        public UiObject KnobButton, DropButton, LoopButton, RandButton;

        /// <summary>The buttons that give the sound a rate at which it is struck again, and that cross its row out.</summary>
        public UiObject PulseButton, CrossOutButton;

        /// <summary>Flags: the three bookmarks. Regens: orders to make undecided variants anew, each in another way.</summary>
        public readonly UiObject[] Flags = new UiObject[3], Regens = new UiObject[REGENS.Length];

        /// <summary>The button that orders a variant like the accepted one.</summary>
        public UiObject SimilarButton;

        /// <summary>Fields for the volume and for how far it is heard, both in percent, and for strokes in ten seconds.</summary>
        public TextField Volume, Reach, Pulse;

        /// <summary>The percent sign behind Reach.</summary>
        public Label ReachMark;
    }

    /// <summary>The elements of one variant's block.</summary>
    sealed class VariantView
    {
        /// <summary>The variant's name, and the triangle on its play button.</summary>
        public Label Label, PlayIcon;

        /// <summary>
        /// Dot: marks a variant that the shipped game plays, that has a change the game lacks, or that nobody has heard yet.
        /// Heart: a favourite's sign on its FavOrDrop button.
        /// </summary>
        public Image Dot, Heart;

        /// <summary>
        /// The buttons to play and to accept the variant. Regen: shows that the variant is to be made again, and takes that order
        /// back.
        /// </summary>
        public UiObject Play, Accept, Regen;

        /// <summary>The button that makes a variant a favourite, then drops it, then neither.</summary>
        public UiObject FavOrDrop;
    }
}
