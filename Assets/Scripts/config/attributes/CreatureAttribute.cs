namespace Tarnwel;

/// <summary>Marks a float that holds a creature's number in the bestiary, or a list of such numbers.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CreatureAttribute : Attribute
{
    /// <summary>
    /// If above 0, each number in the list is followed by the seconds between that creature's appearances. A creature that is
    /// added to the list gets this value.
    /// </summary>
    public float Every { get; set; }
}
