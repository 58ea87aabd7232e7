namespace Tarnwel;

// What a game over the network asks of the world.
public partial class World
{
    /// <summary>The party as the other machine gets it.</summary>
    public string NetSave()
    {
        var party = Capture();
        party.version = SaveData.VERSION;
        return Json.Write(party);
    }

    /// <summary>Frames follow the clock again.</summary>
    public void NetOff()
    {
        if (twin) return;
        RealClock.Locked = false;
        Time.CaptureStep = 0;
    }

    /// <summary>After a lost party. Over the network the host begins the next one, whichever player asks for it.</summary>
    static bool AnewAsked =>
        NetSolo ? OwnSeat == 0 && (GameInput.AnyPressed() || GameInput.Second.Fed?.Firm > 0) : GameInput.AnyPressed();
}
