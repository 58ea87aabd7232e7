namespace Tarnwel;

// A grapple pulls the tree out and carries it off; what it drops lies about for a few nights.
public partial class TreeCore
{
    /// <summary>How far it leans, and where it comes to lie on the thief.</summary>
    float uproot, loadX = float.NaN, loadY = float.NaN;

    /// <summary>Shaken by the one who pulls.</summary>
    public float shake;

    /// <summary>What goes on when it is saved.</summary>
    Stage rescueTo = Stage.NeedWater;

    /// <summary>Where the remains of a stolen tree are.</summary>
    public float lostX;

    /// <summary>There are remains: how large the tree was, and how far they have faded.</summary>
    bool lostAlive;
    int lostLevel;
    float lostFade;

    /// <summary>On so many nights still thieves come for them; one is called tonight.</summary>
    int lostHunts;
    bool huntCall;

    static int HuntNights => Math.Max(0, Maths.RoundInt(Cfg.lostNights));

    [Unbuilt] public bool WorthStealing => false;
    [Unbuilt] public bool LostOnGround => false;

    /// <summary>A grapple should come.</summary>
    public bool RaidCall => raidCall || huntCall;

    /// <summary>One has come for one call.</summary>
    public void RaidSent()
    {
        if (huntCall) huntCall = false;
        else raidCall = false;
    }

    /// <summary>Leans it by k; the place of the load isn't a number before it is loaded.</summary>
    [Unbuilt] public void Uproot(Grapple by, float k, float loadX, float loadY) { }

    /// <summary>The one who pulled is dead.</summary>
    [Unbuilt] public void Rescue() { }
    [Unbuilt] public void Carry(Grapple who) { }
    [Unbuilt] public void FollowCarrier(Grapple who) { }
    [Unbuilt] public void Drop(float x) { }
    [Unbuilt] public void PickLost(Grapple who) { }

    /// <summary>The thief has left the map with it.</summary>
    [Unbuilt] public void Stolen() { }

    /// <summary>Lets its remains lie beside the base.</summary>
    [Unbuilt] public void LostDemo(int level) { }

    [Unbuilt] public void Nightfall() { }
    [Unbuilt] public void Daybreak() { }

    /// <summary>The remains fall, lie and fade.</summary>
    [Unbuilt] void Lost(float dt) { }

    /// <summary>It leans as far as it is pulled, or settles back.</summary>
    void Pulled(float dt) => ShowTilt();

    void CaptureLost(TreeSave s)
    {
        (s.lostAlive, s.lostLevel, s.lostX, s.lostFade) = (lostAlive, lostLevel, lostX, lostFade);
        (s.lostHunts, s.huntCall) = (lostHunts, huntCall);
    }

    void RestoreLost(TreeSave s)
    {
        (lostAlive, lostX, huntCall) = (s.lostAlive, s.lostX, s.huntCall);
        lostLevel = Math.Clamp(s.lostLevel, 0, TOP_LEVEL);
        lostFade = Maths.Clamp01(s.lostFade);
        lostHunts = s.lostHunts < 0 ? HuntNights : s.lostHunts;
        uproot = shake = 0;
    }
}
