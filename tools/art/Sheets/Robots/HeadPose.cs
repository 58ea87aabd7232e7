namespace Tarnwel.Art;

/// <summary>Where a robot's head looks; by default ahead, to the right, as it does at rest.</summary>
/// <param name="Back">Pixels by which the face has slid back while the robot looks round.</param>
/// <param name="Round">How far the whole head has turned to the viewer: 0 as at rest, 1 for the very front.</param>
/// <param name="Lead">Pixels by which the eyes are ahead of the face, to the left.</param>
readonly record struct HeadPose(int Back = 0, float Round = 0, int Lead = 0)
{
    /// <summary>How far the middle of the face lies to the right of the shell's at rest.</summary>
    const int Aside = 3;

    /// <summary>Pixels by which the face and the eyes lie further to the left than at rest.</summary>
    public int Face => Back + Cell(0, Aside);
    public int Eyes => Face + Lead;

    /// <summary>A measure of the turning head, from its value at rest and the one at the very front.</summary>
    public float To(float rest, float front) => float.Lerp(rest, front, Round);

    /// <summary>The same in whole pixels, for what is set pixel by pixel.</summary>
    public int Cell(int rest, int front) => (int)MathF.Round(To(rest, front));
}
