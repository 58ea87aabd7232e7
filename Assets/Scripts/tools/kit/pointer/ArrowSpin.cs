namespace Tarnwel;

/// <summary>Turns a group's arrow as the group folds.</summary>
public sealed class ArrowSpin : Component
{
    /// <summary>Degrees by which the arrow of a folded group is turned.</summary>
    const float SHUT = 90;

    /// <summary>Seconds in which the arrow turns.</summary>
    const float TIME = 0.16f;

    /// <summary>The angle last shown for each key: folding rebuilds the page, and the new arrows go on from there.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<string, float> angles = [];

    string key;
    float target;

    /// <summary>Sets the arrow up. The key lets an arrow that is built again go on turning from where it was.</summary>
    public void Init(string key, bool shut)
    {
        (this.key, target) = (key, shut ? SHUT : 0);
        angles.TryAdd(key, target);
        Object.LocalAngle = angles[key];
    }

    protected override void OnFrame()
    {
        if (key == null || !angles.TryGetValue(key, out float angle) || Maths.Near(angle, target)) return;
        Object.LocalAngle = angles[key] = Maths.Toward(angle, target, SHUT / TIME * Time.RealDelta);
    }
}
