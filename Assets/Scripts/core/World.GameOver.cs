namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The party is lost; only the cameras and the way to a new one go on.</summary>
    public bool GameOver;

    /// <summary>The last hero is lost, and there is no body left to wake in.</summary>
    public void CoreStolen()
    {
        if (ReleaseMode.On) SaveGame.Erase();
        SaveGame.SlotDied();
        GameOver = true;
        Log.Info("Конец партии: запасных тел нет");
        if (Board.Lives()) Board.GameOver();
    }
}
