namespace Tarnwel;

/// <summary>
/// Makes a field copy the value of another one, the leader, while the switch named toggle is on. The switch must be a float,
/// which is on above 0.5; a bool has no effect.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LinkAttribute(string leader, string toggle) : Attribute
{
    public string Leader { get; } = leader;
    public string Toggle { get; } = toggle;

    /// <summary>Lets the linked fields of a settings object follow their leaders. Their own values are lost.</summary>
    public static void Sync(object box)
    {
        var type = box.GetType();
        foreach (var (field, link) in ConfigFields.Marked<LinkAttribute>(type))
        {
            var leader = type.GetField(link.Leader);
            if (leader != null && type.GetField(link.Toggle)?.GetValue(box) is > 0.5f) field.SetValue(box, leader.GetValue(box));
        }
    }
}
