namespace Tarnwel;

/// <summary>The float is a creature's number in the bestiary, or the list holds such numbers.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CreatureAttribute : Attribute
{
    /// <summary>
    /// Above 0, each creature of the list is followed by the seconds between its appearances; a new one gets this.
    /// </summary>
    public float Every { get; set; }
}
