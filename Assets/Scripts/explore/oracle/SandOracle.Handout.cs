using System.Collections;

namespace Tarnwel;

// Chooses the backpack that the oracle makes, and hands it to the hero. What is seen meanwhile is the show, which begins in
// SandOracle.Show.cs.
public sealed partial class SandOracle
{
    /// <summary>Maximum seconds for which the oracle waits for creatures and animals to leave the energy dome over the hero.</summary>
    const float DOME_WAIT = 8;

    /// <summary>Half the dome's width, and its height, in pixels.</summary>
    const int DOME_HALF = 204, DOME_HEIGHT = 228;

    /// <summary>Sorting orders: the first of what flies in front of the oracle, and that of the dome.</summary>
    const int FRONT = BAND_FRONT, ORDER_DOME = FRONT + 6;

    /// <summary>For each glass the layer of the backpack that it pours.</summary>
    static readonly string[] PARTS = ["rim", "cover", "core"];

    readonly Choreography handout = new();
    PackHandover hand;

    /// <summary>The backpack that the oracle makes; null until it is chosen.</summary>
    PackShape target;

    /// <summary>Width and height in pixels of the canvas of the backpack that the oracle makes.</summary>
    Vector2 packSize;

    /// <summary>Whether the apex, the stone above the spent oracle's eye, has come down.</summary>
    bool apexLanded;

    /// <summary>World time at which the show began; −1 without one.</summary>
    float handT0 = -1;

    /// <summary>Seconds since the show began.</summary>
    float HT => WorldTime.Now - handT0;

    void SetUpHandout()
    {
        hand = new SceneObject("handover", Object) { LocalPosition = default }.Add<PackHandover>();
        hand.Init(OWNER, DOME_HALF, DOME_HEIGHT, ORDER_DOME);
    }

    void PrepareParts()
    {
        if (World.I.hero.Alive() is not { } hero) return;
        target = PackShape.Upgrade(hero.PackShape);
        var source = new SceneObject("pack_source", Object);
        var pack = new Backpack(source, target, sortOrder: 0, seed: 0);
        packSize = new(pack.CanvasSize.W, pack.CanvasSize.H);
        var whole = pack.Picture();
        var place = pour[0].Fit(whole);
        OwnedAssets.Hold(source, whole);
        for (int i = 0; i < GLASSES; i++)
        {
            var part = pack.PartTexture(PARTS[i]);
            pour[i].SetPart(part, place);
            OwnedAssets.Hold(source, part);
        }
        pack.Destroy();
        source.Discard();
        Log.Info($"Песочный оракул: собирает «{target.Title}»");
    }

    void HandoutUpdate(float dt)
    {
        if (hand.Hero != null && hand.HeroLost) BreakOff();
        handout.Step();
        if (Ready && PackHandover.Customer(X, Cfg.oracleHand) is { } customer) handout.Start(Handout(customer));
        if (handT0 >= 0) Spectacle(HT, dt);
        TickShards(dt);
        if (apexLanded || Sunk < 1) return;
        apexLanded = true;
        ApexDust();
    }

    IEnumerator Handout(Protagonist hero)
    {
        State = Phase.Handing;
        yield return hand.Begin(hero, X + Cfg.oraclePackAt, face: 1, DOME_WAIT);
        StartSpectacle();
        while (HT < H_OLD) yield return null;
        hand.DropOld(target);
        while (HT < H_SEAT_END) yield return null;
        hand.Seated();
        ClearPieces();
        while (HT < H_BEAM_GONE || hand.Pouring) yield return null;
        Cool();
        yield return PackHandover.Pause(COOL);
        hand.Finish();
        Log.Info($"Песочный оракул: отдал «{target.Title}» и остыл");
    }

    void ClearPieces()
    {
        foreach (var one in pour) one.PartRenderer.Sprite = null;
    }

    void Cool()
    {
        (State, coolT0, handT0) = (Phase.Spent, WorldTime.Now, -1);
        Sfx.At("oracle_cool", X);
    }

    /// <summary>
    /// Ends the show when the hero is gone. Unless he has taken the backpack along, its pieces wait in whole glasses again.
    /// </summary>
    void BreakOff()
    {
        handout.Stop();
        ClearPieces();
        if (hand.Abort())
        {
            if (State != Phase.Spent) Cool();
            return;
        }
        (State, handT0, coolT0, apexLanded) = (Phase.Awake, -1, -1, false);
        Array.Clear(broken);
        foreach (var one in pour) (one.Held, one.PartRenderer.Order) = (false, Band + L_IN_GLASS);
    }
}
