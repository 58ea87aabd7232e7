namespace Tarnwel;

// What things ask about the robots that work on them, of which some are still on their way. Where several can work, each has a
// place of its own: its seat, from 0 on.
public partial class Robot
{
    /// <summary>Returns a robot's seat at a thing; −1 if it is dead or doesn't work on it.</summary>
    static int Seat(Robot r, Claim kind, object thing) => r.Lives() ? r.SeatOf(kind, thing) : -1;

    /// <summary>Returns the robots that work on a thing, by seat.</summary>
    public static Crew CrewOf(Claim kind, object thing, int seats)
    {
        var crew = new Crew(seats);
        foreach (var robot in WorkBoard.Of(kind, thing))
            if (Seat(robot, kind, thing) is >= 0 and var seat) crew.Put(seat, robot);
        return crew;
    }

    /// <summary>Returns the first robot that works on a thing, or null.</summary>
    public static Robot HolderOf(Claim kind, object thing)
    {
        foreach (var robot in WorkBoard.Of(kind, thing))
            if (Seat(robot, kind, thing) >= 0) return robot;
        return null;
    }

    /// <summary>Returns the number of living robots that work on a thing.</summary>
    public static int CountOf(Claim kind, object thing)
    {
        int n = 0;
        foreach (var robot in WorkBoard.Of(kind, thing))
            if (Seat(robot, kind, thing) >= 0) n++;
        return n;
    }

    /// <summary>Makes all robots that work on a thing give it up.</summary>
    public static void ReleaseAll(Claim kind, object thing)
    {
        var row = WorkBoard.Of(kind, thing);
        if (row.Count == 0) return;
        foreach (var robot in row.ToArray())
            if (Seat(robot, kind, thing) >= 0) robot.Drop(kind);
    }

    /// <summary>Returns the robot that has a rope on this piece of the titan, or null.</summary>
    public static Robot HaulerOf(TitanWreckPart part)
    {
        foreach (var robot in WorkBoard.Of(Claim.Haul, part))
            if (robot.Lives() && robot.haulHooked) return robot;
        return null;
    }
}
