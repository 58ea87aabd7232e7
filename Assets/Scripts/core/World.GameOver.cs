namespace Tarnwel;

public sealed partial class World
{
    /// <summary>True once the party is lost. The time of day, the robots and every <see cref="Enemy"/> stand still then.</summary>
    public bool GameOver;

    /// <summary>
    /// Ends the party: the last hero is lost, and there is no spare body left to wake up in. In spite of the name, nothing is
    /// stolen.
    /// </summary>
    public void CoreStolen()
    {
        if (ReleaseMode.On) SaveGame.Erase();
        SaveGame.SlotDied();
        GameOver = true;
        EndHolds();
        Log.Info("Конец партии: запасных тел нет");
        if (Board.Lives()) Board.GameOver();
    }
}
