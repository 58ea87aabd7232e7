namespace Tarnwel;

/// <summary>
/// The sheets of the boarding gear, in pixels from the rocket's axis and base. The art tool paints them from these numbers.
/// </summary>
public static class RocketGearData
{
    /// <summary>Number of frames of each sheet.</summary>
    public const int BridgeFrames = 16, KnobFrames = 7, MastFrames = 36, LiftFrames = 20;

    /// <summary>Height of the floor of the rocket's own hangar.</summary>
    public const int Floor = 88;

    /// <summary>Middle of the lift, and half its width.</summary>
    public const int LiftX = -142, LiftHalf = 31;

    /// <summary>Left and lower edge of the gangway's sheet, and its width.</summary>
    public const int BridgeLeft = -112, BridgeBottom = 82, BridgeW = 115;

    /// <summary>Left and lower edge of the mast's sheet, and its width.</summary>
    public const int MastLeft = -115, MastBottom = 0, MastW = 13;

    /// <summary>The lift's picture: its left edge, its width, and the row that is its floor.</summary>
    public const int LiftLeft = -189, LiftW = 87, LiftDeckRow = 8;

    /// <summary>Size of the knob's picture: the winch on the gangway's nose, which lets down the mast.</summary>
    public const int KnobW = 16, KnobH = 15;

    /// <summary>Rows of the knob's picture that its body takes, and the lamp on top of it.</summary>
    public const int KnobFull = 13, KnobLamp = 2;

    /// <summary>Pixels of the packed knob's body that stick out of the floor.</summary>
    public const int PackH = 7;

    /// <summary>Pixels from the rocket's axis to the gangway's far end in each frame.</summary>
    public static readonly int[] Nose = [-25, -26, -29, -34, -40, -47, -55, -63, -71, -79, -87, -94, -102, -107, -110, -109];
}
