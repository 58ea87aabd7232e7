namespace Tarnwel;

/// <summary>What a turret fires.</summary>
public sealed partial class TurretBolt : Component
{
    /// <summary>A creature that can get out of a bolt's way.</summary>
    public interface IDodger
    {
        /// <summary>Asked with the seconds left and the place that the bolt comes from.</summary>
        bool Dodge(float eta, Vector2 origin);
    }
}
