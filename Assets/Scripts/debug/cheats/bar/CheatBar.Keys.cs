namespace Tarnwel;

// The keys that switch cheats. They also work while the bar is hidden, unless cheats are out of reach altogether.
public sealed partial class CheatBar
{
    static void ReadHotkeys()
    {
        if (GameInput.PinPressed()) Cheats.Pinned = !Cheats.Pinned;
        // The layout screen covers the world on which these tools work, and reads the ruler's key itself.
        if (!LayoutScreen.Holds)
        {
            if (GameInput.RulerPressed()) Cheats.Ruler = !Cheats.Ruler;
            if (GameInput.TapePressed()) Cheats.Tape = !Cheats.Tape;
            if (GameInput.KillPressed()) Cheats.Kill = !Cheats.Kill;
            if (GameInput.InspectPressed()) Inspector.Toggle();
        }
        if (GameInput.HpPressed()) Cheats.ShowHp = !Cheats.ShowHp;
        if (GameInput.IronPressed()) CheatDeck.DropShard();
        if (GameInput.BoostPressed()) Cheats.InfiniteBoost = !Cheats.InfiniteBoost;
        if (GameInput.FillPressed()) CheatDeck.FillHero();
        if (GameInput.OxygenPressed()) CheatDeck.Oxygen();
        if (GameInput.WallCamsPressed()) Cheats.WallCams = !Cheats.WallCams;
    }
}
