using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Space;

/// <summary>Help for tests in which a pod brings a player down.</summary>
static class Landing
{
    /// <summary>Waits until the player is on his feet, walks to the parked walker and climbs in.</summary>
    public static void Board(Drive drive)
    {
        const byte UP = 1 << (int)GameInput.Command.Up;
        drive.Until(() => Astronaut.Out && !ShuttleDrop.Active);
        int toward = Maths.Side(ParkedWalker.I.X - Astronaut.I.X);
        drive.Until(() => BoardZone.Touch(Astronaut.I.BoardRect, BoardZone.Of(ParkedWalker.I.Sprite)), axis: toward);
        GameInput.First.Fed = new() { Held = UP, Pressed = UP };
        drive.Party.Frames();
        drive.Until(() => !Astronaut.Active);
    }

    /// <summary>The picture that an object of this name shows now, if any.</summary>
    public static SpriteRenderer Shown(string name) =>
        Scenes.All<SpriteRenderer>().FirstOrDefault(r => r.Object.Name == name && r.Enabled && r.Sprite.Lives());
}
