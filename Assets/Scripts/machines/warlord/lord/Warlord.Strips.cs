using static Tarnwel.WarlordData;

namespace Tarnwel;

// Which strip of frames belongs to each mode of the warlord, and the clock that plays it.
public partial class Warlord
{
    /// <summary>A strip that has ended stays this part of a frame before its end, so its last frame is seen.</summary>
    const float ALMOST = 0.001f;

    /// <summary>The strips of frames. In sMarch he marches on the spot at the parade; Mode.March shows sJelly.</summary>
    Sprite[] sIdle, sWalk, sRun, sRunStop, sTransform, sJelly, sLegs, sCork, sAttend, sHand, sMarch;

    /// <summary>Heights of the cap's rim while he stands to attention, and while he raises his hand.</summary>
    float[] rimAttend, rimHand;

    /// <summary>The strip that plays now.</summary>
    Sprite[] strip;

    /// <summary>Height of the cap's rim in each frame of the strip that plays now: his mast and his glow move with it.</summary>
    float[] rims;

    /// <summary>Frames played of the strip.</summary>
    float ft;

    /// <summary>True while the strip plays backwards.</summary>
    bool reverse;

    /// <summary>Index of the frame that is shown.</summary>
    int Fi => Math.Clamp(strip == sJelly ? JellyFrame : reverse ? strip.Length - 1 - (int)ft : (int)ft, 0, strip.Length - 1);

    /// <summary>
    /// Frame of the hovering jellyfish. Its strip holds a whole pulse (jp) for each step from hanging to trailing tentacles (jt).
    /// </summary>
    int JellyFrame => Maths.RoundInt(jt * (JellyTrail - 1)) * JellyPhase + (int)jp % JellyPhase;
    float RimNow => rims == null ? RimY : rims[Math.Min(Fi, rims.Length - 1)];

    void LoadStrips()
    {
        (sIdle, sWalk, sRun, sRunStop) = (Sheet("idle"), Sheet("walk"), Sheet("run"), Sheet("runstop"));
        (sTransform, sJelly, sLegs, sMarch) = (Sheet("transform"), Sheet("jelly"), Sheet("legs"), Sheet("march"));
        sCork = [.. Sheet("cork_a"), .. Sheet("cork_b")];
        var salute = Sheet("salute");
        (sAttend, sHand) = (Slice(salute, from: 0, SaluteN), Slice(salute, SaluteN, SaluteN));
        (rimAttend, rimHand) = (Slice(RimSalute, from: 0, SaluteN), Slice(RimSalute, SaluteN, SaluteN));
    }

    /// <summary>
    /// Returns the frames of a pose. They time what he does, so a sheet that is missing or of another length is brought to the
    /// right one.
    /// </summary>
    static Sprite[] Sheet(string pose)
    {
        string name = $"{Prefix}_{pose}";
        var frames = Tex.Frames(name);
        Array.Resize(ref frames, WarlordData.Frames(name));
        return frames;
    }

    static T[] Slice<T>(T[] all, int from, int n) => [.. all.Skip(from).Take(n)];

    /// <summary>Begins a mode in which he goes to x.</summary>
    void Go(Mode m, float x)
    {
        goal = x;
        Begin(m);
    }

    void Begin(Mode m)
    {
        (mode, reverse, stopping) = (m, false, false);
        switch (m)
        {
            case Mode.Legs: Strip(sLegs, RimLegs); break;
            case Mode.Cork: Strip(sCork, RimCork); break;
            case Mode.Stand or Mode.Hidden:
                Strip(sIdle, RimIdle);
                HoldStill();
                break;
            case Mode.Walk or Mode.Return or Mode.Hide or Mode.Run or Mode.Stroll:
                Strip(Running ? sRun : sWalk, Running ? RimRun : RimWalk);
                break;
            case Mode.RunStop: Strip(sRunStop, RimRunstop); break;
            case Mode.Gather: Strip(sTransform, RimTransform); break;
            case Mode.Attend:
                Strip(sAttend, rimAttend);
                attendPhase = ParadeStep.Coming;
                break;
            case Mode.Salute:
                Strip(sHand, rimHand);
                hopped = false;
                break;
            case Mode.March or Mode.Siege or Mode.Mop or Mode.Settle or Mode.Retreat or Mode.Fly: BeginHover(); break;
        }
    }

    /// <summary>Starts a strip of pictures. If it plays already, it just goes on.</summary>
    void Strip(Sprite[] s, float[] r)
    {
        if (strip != s) (strip, rims, ft, evDone) = (s, r, 0, -1);
    }

    /// <summary>Plays the strip; returns false once one that doesn't loop has ended.</summary>
    bool Advance(float dt, float fps, bool loop = false)
    {
        ft += dt * fps;
        if (ft < strip.Length) return true;
        ft = loop ? ft % strip.Length : strip.Length - ALMOST;
        return loop;
    }

    void Show()
    {
        (Spr.Sprite, Spr.FlipX) = (strip[Fi], Face < 0);
        Object.Position = new(X, lift);
    }
}
