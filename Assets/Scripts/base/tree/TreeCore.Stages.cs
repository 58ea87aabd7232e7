namespace Tarnwel;

// The road from a ruined plinth to the free tree. Players pay at the plinth; robots answer the calls and begin each work.
public partial class TreeCore
{
    /// <summary>Seconds between two puffs of pollen.</summary>
    const float POLLEN_EVERY = 0.22f;

    /// <summary>
    /// marvelled: whether the tree has ever been planted. marvelWaits: whether robots have yet to marvel at that.
    /// </summary>
    bool marvelled, marvelWaits;

    /// <summary>Seconds for which robots still marvel, and until the next puff of pollen.</summary>
    float marvelT, pollenT;

    void Go(Stage next)
    {
        At = next;
        stageT = 0;
        if (next != Stage.Building) Robot.ReleaseAll(Robot.Claim.Dome, this);
    }

    void StageStep(float dt)
    {
        switch (At)
        {
            case Stage.Ruined:
                if (Plinth.Lives() && Plinth.Paid) At = Stage.Fixing;
                break;
            case Stage.Fixing:
                if (Plinth.Lives() && Plinth.Ready) Go(Stage.NeedPlanter);
                Show();
                break;
            case Stage.Planting:
                if (stageT >= PlantTime) Sprout();
                break;
            case Stage.NeedDome:
                SellDome();
                break;
            case Stage.Building:
                ShowBuild();
                if (domeGrow >= 1) DomeBuilt();
                break;
            case Stage.Watering:
                Dew(dt);
                if (stageT < WorkTime) break;
                thirstT = grown = 0;
                Go(Stage.Growing);
                break;
            case Stage.Growing:
                grown = Math.Min(stageT / GrowTime, 1);
                ShowGrow(grown);
                ShowSprout();
                if (stageT >= GrowTime) Go(Stage.NeedHarvest);
                break;
            case Stage.Harvesting:
                if (stageT >= WorkTime) Harvested();
                break;
            case Stage.Opening:
                Open();
                break;
        }
    }

    void Sprout()
    {
        Level = 0;
        if (!marvelled) marvelled = marvelWaits = true;
        Go(Stage.NeedDome);
    }

    /// <summary>
    /// Asks for the price of the next dome once the shards of a broken one are swept up, and lets it be built once that is
    /// paid.
    /// </summary>
    void SellDome()
    {
        if (!Plinth.Lives() || !Plinth.Ready || Shards) return;
        if (Plinth.Want <= 0) Plinth.Ask(DomeCost);
        // Payed is for what the tree asks for; Paid is for the plinth's repair.
        if (DomeCost > 0 && !Plinth.Payed) return;
        Plinth.ClearAsk();
        domeGrow = 0;
        Go(Stage.Building);
    }

    void DomeBuilt()
    {
        DomeLevel = NextDomeLevel;
        Wear = domeGrow = 0;
        Shards = false;
        Go(Stage.NeedWater);
    }

    void Harvested()
    {
        Level = Math.Min(Level + 1, TOP_LEVEL);
        GainedLevel();
    }

    /// <summary>Lets a tree that has grown a level ask for its next dome, or under the last one for its release.</summary>
    void GainedLevel()
    {
        if (World.I.Lives()) grewOnSol = World.I.Day;
        // The dome still stands whole: if this was the last one, the release takes it down from there.
        (grown, domeGrow) = (0, 1);
        if (Plinth.Lives()) Plinth.ClearAsk();
        Go(Level < TOP_LEVEL ? Stage.NeedDome : Stage.Opening);
    }

    void Marvelling(float dt)
    {
        if (marvelWaits && World.I.Lives() && !World.I.IsNight)
        {
            marvelWaits = false;
            marvelT = Cfg.marvelTime;
        }
        if (marvelT > 0) marvelT -= dt;
    }

    /// <summary>Raises pollen while a robot harvests the tree.</summary>
    void Dust(float dt)
    {
        if (At != Stage.Harvesting) return;
        pollenT -= dt;
        if (pollenT > 0) return;
        pollenT = POLLEN_EVERY;
        AddBeside<Pollen>("Pollen").Init(CrownAt, CrownSpread);
    }
}
