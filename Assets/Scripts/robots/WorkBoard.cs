namespace Tarnwel;

/// <summary>
/// Knows which robots work on each thing or are on their way to it: a list for each thing and kind of claim, oldest claims first.
/// </summary>
public static class WorkBoard
{
    /// <summary>Capacity of a new list, which grows when more robots come.</summary>
    const int ROOM = 3;

    [Party] static readonly Dictionary<(Robot.Claim Kind, object Thing), List<Robot>> rows = [];

    /// <summary>The list for things that nobody works on; never written to.</summary>
    [Lasting("общий пустой список: в него не пишут")] static readonly List<Robot> None = [];

    /// <summary>
    /// Returns the robots that have a claim of this kind on a thing; an empty list if there are none. It is the board's own list,
    /// which changes with the claims.
    /// </summary>
    public static List<Robot> Of(Robot.Claim kind, object thing) =>
        thing != null && rows.TryGetValue((kind, thing), out var row) ? row : None;

    /// <summary>Moves a robot's claim from one thing to another. Either may be null: the robot then had none, or gives it up.</summary>
    public static void Move(Robot.Claim kind, object from, object to, Robot who)
    {
        if (from != null && rows.TryGetValue((kind, from), out var old))
        {
            old.Remove(who);
            if (old.Count == 0) rows.Remove((kind, from));
        }
        if (to == null) return;
        if (!rows.TryGetValue((kind, to), out var row)) rows[(kind, to)] = row = new(ROOM);
        if (!row.Contains(who)) row.Add(who);
    }
}
