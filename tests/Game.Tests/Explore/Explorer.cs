using Tarnwel;

namespace Game.Tests.Explore;

/// <summary>A peaceful party whose players walk, press Up and use the beam.</summary>
sealed class Explorer : IDisposable
{
    public readonly Party Party;

    public Explorer(params string[] keys)
    {
        Party = new(["--seed=5", "--peace", .. keys]);
        Party.Frames(5);
    }

    public Explorer(Party party) => Party = party;

    public static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "secret.json");

    public World World => Party.World;
    public Protagonist Hero => World.hero;

    /// <summary>Presses a player's command for a frame; seat 0 is the first player.</summary>
    public void Press(GameInput.Command command, int seat = 0)
    {
        byte bit = (byte)(1 << (int)command);
        Seat.All[seat].Input.Fed = new() { Held = bit, Pressed = bit };
        Party.Frames();
        Seat.All[seat].Input.Fed = new();
        Party.Frames(2);
    }

    /// <summary>Lets the first player walk.</summary>
    /// <param name="way">−1 to the left, 1 to the right.</param>
    public void Walk(int way, float seconds)
    {
        GameInput.First.Fed = new() { Axis = (sbyte)(way * 127) };
        Party.Seconds(seconds);
        GameInput.First.Fed = new();
    }

    /// <summary>Stands the seat's body in the room's door, presses Up, and waits until the room has faded in or out.</summary>
    public void PassDoor(SecretGuests room, int seat = 0)
    {
        Stand(room.DoorX, seat);
        Press(GameInput.Command.Up, seat);
        Party.Seconds(0.7f);
    }

    public void Stand(float x, int seat = 0)
    {
        var body = World.PlayerOf(seat);
        (body.X, body.Vx) = (x, 0);
        Party.Frames(2);
    }

    /// <summary>
    /// Fills a seat's backpack with planks; returns how many it holds. In a large backpack the planks settle later, which makes
    /// room for more.
    /// </summary>
    public static int FillPack(int seat)
    {
        var hero = Seat.All[seat].Hero;
        while (hero.pack.AddPart(MemoryPlank.PLANK_KIND)) { }
        return hero.PackPlanks;
    }

    public void Dispose() => Party.Dispose();
}
