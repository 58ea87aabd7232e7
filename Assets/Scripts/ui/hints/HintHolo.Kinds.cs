namespace Tarnwel;

public sealed partial class HintHolo
{
    /// <summary>What a hologram shows, in the order of the pictures on its sheet.</summary>
    public enum Kind
    {
        Rocket,
        Spade,
        Can,
        Harvest,
        Tree,
        Shift,
        PadXbox,
        PadPs,
        Walk,
        Down,
        Stick,
        PadFace,
        PadFaceXbox,
        PadFacePs,
    }
}
