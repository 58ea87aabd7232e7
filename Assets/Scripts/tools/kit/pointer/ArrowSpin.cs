namespace Tarnwel;

/// <summary>Turns a group's arrow as the group folds.</summary>
public sealed partial class ArrowSpin : Component
{
    /// <summary>The key lets an arrow that is built anew go on turning where it was.</summary>
    [Unbuilt] public void Init(string key, bool shut) { }
}
