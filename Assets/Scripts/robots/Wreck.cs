namespace Tarnwel;

/// <summary>A broken robot, waiting to be repaired.</summary>
public partial class Wreck : Entity
{
    /// <summary>The tool in the wreck's hand.</summary>
    public enum Repair { None, Wrench, Welder }
}
