namespace Tarnwel;

// Fitted values change play. So in network play the party carries the host's values to the guest, and no joint can be moved
// until the game for two has ended.
public static partial class UnitFit
{
    /// <summary>A guest's own edits, kept while the host's are in force; null at all other times.</summary>
    [Lasting(Because.LINK)] static List<Row> own;

    /// <summary>The edits that the other computer of a network game needs; empty in any other game.</summary>
    public static List<Row> Capture() => Lockstep.On ? Edits() : [];

    /// <summary>Replaces a guest's own values by those in the host's party, for as long as the two play together.</summary>
    public static void UseHostValues(SaveData party)
    {
        var lent = new Book { joints = party.world?.unitFits ?? [] };
        NumberGate.Mend(lent);
        // An edit that isn't saved ends here, as when the designer is left.
        Forget();
        own ??= Edits();
        PutAll(lent.joints);
    }

    /// <summary>Gives the player's own values back.</summary>
    public static void UseOwnValues()
    {
        if (own == null) return;
        PutAll(own);
        own = null;
    }

    /// <summary>Sets the joints to the values in these rows, and all others to those of the program.</summary>
    static void PutAll(List<Row> rows)
    {
        foreach (var joint in Joints)
        {
            // The settings hold these values, and a guest has his host's settings anyway.
            if (joint.InConfig) continue;
            var row = rows.FindLast(row => row?.key == joint.Key);
            var value = row == null ? joint.Code : new Vector2(row.x, row.y);
            if (!Same(value, joint.Value)) joint.Put(value);
            // Notes the value as saved, so that it doesn't count as an edit of the player.
            joint.Keep();
        }
    }
}
