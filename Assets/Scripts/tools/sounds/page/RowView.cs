namespace Tarnwel;

public sealed partial class SoundForge
{
    /// <summary>The widgets of one sound's row that change their looks.</summary>
    sealed class RowView
    {
        public UiObject Box, Focus, PlayIcon, NewIcon, LikeArt;

        /// <summary>Stripes over the whole row while it is crossed out.</summary>
        public UiObject Cut;

        /// <summary>Stripes and a sign at the left of a row in which no variant is accepted yet.</summary>
        public UiObject Warn, WarnIcon;
        public UiObject KnobButton, DropButton, LoopButton, RandButton;

        /// <summary>The buttons that give the sound a rate at which it is struck again, and that cross its row out.</summary>
        public UiObject PulseButton, CutButton;

        /// <summary>Flags: the three bookmarks. Regens: orders to make all variants anew, each in another way.</summary>
        public readonly UiObject[] Flags = new UiObject[3], Regens = new UiObject[REGENS.Length];

        /// <summary>The button that orders a variant like the accepted one.</summary>
        public UiObject SimilarButton;

        /// <summary>Fields for the volume and for how far it is heard, both in percent, and for strikes per second.</summary>
        public TextField Volume, Reach, Pulse;

        /// <summary>The percent sign behind Reach.</summary>
        public Label ReachMark;
    }

    /// <summary>The elements of one variant's block.</summary>
    sealed class VariantView
    {
        public Label Label, PlayInk;
        public Image Dot, Heart;
        public UiObject Play, Accept, Regen;

        /// <summary>The button that makes a variant a favourite, then drops it, then neither.</summary>
        public UiObject Cycle;
    }
}
