namespace Tarnwel;

// What glows on a hot walker: the hip and two joints of its near leg, and those of the far one; on tracks, the rear wheels.
public partial class Protagonist
{
    const int HOT_SPOTS = 6;

    /// <summary>Returns the place of a hot spot: 0 is the near hip, 1 and 2 are that leg's joints; 3 to 5 the far leg's.</summary>
    Vector2 HotSpot(int i) => Pos + i switch
    {
        0 => new(-3 * Facing, Drawing.HipY + rig.Bobbed),
        3 => new(4 * Facing, Drawing.HipY + rig.Bobbed),
        < 3 => rig.WholeJoint(i - 1),
        _ => rig.WholeJoint(i - 2),
    };

    /// <summary>Returns a random hot spot; the near and the lower ones come more often.</summary>
    Vector2 PickJoint()
    {
        float v = SharedRandom.Value;
        int joint = v < 0.4f ? 1 : v < 0.75f ? 2 : 0;
        return HotSpot(joint + (SharedRandom.Chance(0.35f) ? 3 : 0));
    }
}
