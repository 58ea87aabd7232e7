namespace Tarnwel;

// Before its dome comes down and lets out the oxygen, the tree waits to be paid for that. Meanwhile wires grow from the claw to
// the dome and stick to the glass.
public partial class PlinthArm
{
    /// <summary>Numbers of frames that show the wires grow, and that show them let go.</summary>
    const int WIRES_ATTACH = 36, WIRES_DETACH = 18;
    const float WIRES_FPS = 20;

    /// <summary>Pixels from the plinth's middle to the wires' picture.</summary>
    const float WIRES_X = -105;

    enum Wires { Off, Attach, Hold, Detach }

    Wires wires;

    /// <summary>Frames that the present movement has run.</summary>
    float wiresT;
    SpriteRenderer wireSr, cupSr;

    /// <summary>Frames of the wires, and of the suction cups at their ends: first they grow, then they let go.</summary>
    Sprite[] wireF, cupF;

    bool WiresOut => wires != Wires.Off;

    void MakeWires()
    {
        wireF = Tex.Frames("plinth_wires");
        cupF = Tex.Frames("plinth_wires_cups");
        wireSr = WireLayer("wires", Band - 3);
        cupSr = WireLayer("wire_cups", Band - 2);
    }

    SpriteRenderer WireLayer(string name, int order) =>
        Object.AddSprite(name, World.LitMaterial, order, at: new(WIRES_X, 0), shown: false);

    void TickWires(float dt)
    {
        if (!wireSr.Lives() || Math.Min(wireF.Length, cupF.Length) < WIRES_ATTACH + WIRES_DETACH) return;
        bool letGo = !FullyOut || !ReleaseAsked;
        wiresT += WIRES_FPS * dt;
        switch (wires)
        {
            case Wires.Off when !letGo:
                Begin(Wires.Attach);
                break;
            case Wires.Attach when wiresT >= WIRES_ATTACH - 1:
                Begin(Wires.Hold);
                break;
            case Wires.Hold when letGo:
                Begin(Wires.Detach);
                break;
            case Wires.Detach when wiresT >= WIRES_DETACH:
                Begin(Wires.Off);
                break;
        }
        ShowWires(wires switch
        {
            Wires.Attach => (int)wiresT,
            Wires.Hold => WIRES_ATTACH - 1,
            Wires.Detach => WIRES_ATTACH + (int)wiresT,
            _ => -1,
        });
    }

    void Begin(Wires next) => (wires, wiresT) = (next, 0);

    bool ReleaseAsked => World.I.Alive()?.Tree.Alive() is { AsksRelease: true } tree && tree.Plinth == host && CanAccept();

    void HideWires()
    {
        Begin(Wires.Off);
        ShowWires(-1);
    }

    void ShowWires(int frame)
    {
        if (!wireSr.Lives()) return;
        wireSr.Enabled = cupSr.Enabled = frame >= 0;
        if (frame < 0) return;
        wireSr.Sprite = wireF[frame];
        cupSr.Sprite = cupF[frame];
    }
}
