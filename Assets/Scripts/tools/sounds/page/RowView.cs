namespace Tarnwel;

public sealed partial class SoundForge
{
    /// <summary>The widgets of one sound's row that change their looks.</summary>
    sealed class RowView
    {
        public UiObject Box, Focus, Cut, Warn, WarnIcon, PlayIcon, NewIcon, LikeArt;
        public UiObject KnobButton, PulseButton, CutButton, DropButton, LoopButton, RandButton;
        public readonly UiObject[] Flags = new UiObject[3], Regens = new UiObject[REGENS.Length];
        public TextField Volume, Reach, Pulse;
        public Label ReachMark;
    }

    /// <summary>The elements of one variant's block.</summary>
    sealed class VariantView
    {
        public Label Label, PlayInk;
        public Image Dot, Heart;
        public UiObject Play, Accept, Cycle, Regen;
    }
}
