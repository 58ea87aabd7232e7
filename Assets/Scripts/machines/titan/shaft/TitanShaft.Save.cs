namespace Tarnwel;

// How the shaft is saved. The lids come back fully open or shut, and a titan that was on its way up waits below again.
public partial class TitanShaft
{
    /// <summary>The titan of a party that is being loaded; null again once the shaft has been made with it.</summary>
    [Party] public static TitanSave Pending;

    /// <summary>
    /// Saves the code, the parts and the shaft. Where the titan stands is written by <see cref="TitanField.Capture"/>.
    /// </summary>
    public static TitanSave Capture()
    {
        var s = new TitanSave { key = [.. TitanKey.Code], keyFound = TitanKey.Found, wrecks = TitanWreckPart.Capture() };
        if (!I.Lives()) return s;
        // Saved stages are numbers, so a new stage in the midst of the others would change what older files mean.
        (s.shaftOpen, s.shaftStage, s.repairT, s.built, s.met) = (I.Open, (int)I.State, I.RepairT, I.Built, I.slowDone);

        // A part that is still falling isn't among the wrecks, and nothing can stop it: it counts as inside.
        s.partsIn = I.PartsIn;
        foreach (var part in TitanWreckPart.All)
            if (part.Lives() && part.Falling) s.partsIn++;
        return s;
    }

    void Resume(Stage stage, TitanSave s)
    {
        // Older files lack "met". But a titan rises only for a pilot who has come, and so the world has slowed down already.
        slowDone = s.met || stage == Stage.Rising;
        State = stage == Stage.Rising ? Stage.Ready : stage;
        (PartsIn, RepairT, Built) = (s.partsIn, s.repairT, s.built || stage >= Stage.Ready);

        // Parts that a damaged party has lost count as inside: no titan could be built without them.
        if (PartsIn + s.wrecks.Count > 0) PartsIn = Math.Max(PartsIn, PARTS - s.wrecks.Count);
        if (Open || TitanKey.Found) EnsureTitanBody();
        if (State == Stage.Collect)
        {
            Hatch.HoldTitan = true;
            Hatch.Opened();
        }
        else if (State == Stage.Out)
        {
            StandOnDeck();
            if (!float.IsNaN(s.x)) TitanField.I.Resume(s.x, s.face, s.pilot, s.hp);
        }
    }
}
