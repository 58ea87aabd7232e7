namespace Tarnwel;

// The last step: the release is paid and waits for its time; then the dome comes down and the oxygen rises.
public partial class TreeCore
{
    /// <summary>Share of the dome that is down when the oxygen gets out.</summary>
    const float OXYGEN_AT = 0.45f;

    /// <summary>openPaid: the release is paid. openGo: the dome has begun to come down. oxyLet: the oxygen is out.</summary>
    bool openPaid, openGo, oxyLet;

    /// <summary>A frame of Stage.Opening. It ends with Stage.Open, in which the tree is free.</summary>
    void Open()
    {
        if (!openGo) AwaitRelease();
        if (!openGo) return;
        float down = Maths.Clamp01(stageT / OpenTime);
        domeGrow = 1 - down;
        ShowBuild();
        if (down >= OXYGEN_AT && !oxyLet)
        {
            oxyLet = true;
            LetOxygen();
        }
        if (stageT < OpenTime) return;
        DomeLevel = 0;
        Wear = domeGrow = 0;
        Go(Stage.Open);
    }

    /// <summary>Takes the payment, plans the release, and starts it at its hour, once nobody uses the lift.</summary>
    void AwaitRelease()
    {
        domeGrow = 1;
        ShowBuild();
        if (!openPaid && !SellRelease())
        {
            stageT = 0;
            return;
        }
        if (World.I.Alive() is not { } world) return;
        if (openDay < 1 || OpenMissed(world))
        {
            PlanOpen(world);
            openSpan = 0;
        }
        openLeft = ToOpen(world);
        if (openSpan <= 0) openSpan = Math.Max(openLeft, 0);
        stageT = 0;
        if (openLeft > 0 || Occupied) return;
        shakeT = 0;
        openGo = true;
    }

    /// <summary>Asks for the price of the release; returns true when it is paid.</summary>
    bool SellRelease()
    {
        if (!Plinth.Lives()) return false;
        if (Plinth.Want <= 0) Plinth.Ask(OpenCost);
        if (OpenCost > 0 && !Plinth.Payed) return false;
        Plinth.ClearAsk();
        return openPaid = true;
    }
}
