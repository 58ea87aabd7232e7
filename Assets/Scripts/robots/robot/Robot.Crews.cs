namespace Tarnwel;

// What things ask about the robots that work on them.
public partial class Robot
{
    static int Seat(Robot r, Claim kind, object thing) => r.Lives() ? r.SeatOf(kind, thing) : -1;

    public static Crew CrewOf(Claim kind, object thing, int seats)
    {
        var crew = new Crew(seats);
        foreach (var robot in WorkBoard.Of(kind, thing))
            if (Seat(robot, kind, thing) is >= 0 and var seat) crew.Put(seat, robot);
        return crew;
    }

    public static Robot HolderOf(Claim kind, object thing)
    {
        foreach (var robot in WorkBoard.Of(kind, thing))
            if (Seat(robot, kind, thing) >= 0) return robot;
        return null;
    }

    public static int CountOf(Claim kind, object thing)
    {
        int n = 0;
        foreach (var robot in WorkBoard.Of(kind, thing))
            if (Seat(robot, kind, thing) >= 0) n++;
        return n;
    }

    /// <summary>The work there is over: everybody lets go.</summary>
    public static void ReleaseAll(Claim kind, object thing)
    {
        var row = WorkBoard.Of(kind, thing);
        if (row.Count == 0) return;
        foreach (var robot in row.ToArray())
            if (Seat(robot, kind, thing) >= 0) robot.Drop(kind);
    }

    /// <summary>Who has a rope on a piece of the titan.</summary>
    public static Robot HaulerOf(TitanWreckPart part)
    {
        foreach (var robot in WorkBoard.Of(Claim.Haul, part))
            if (robot.Lives() && robot.haulHooked) return robot;
        return null;
    }
}
