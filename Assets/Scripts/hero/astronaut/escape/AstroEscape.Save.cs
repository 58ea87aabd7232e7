namespace Tarnwel;

// How a pilot outside his walker is saved. Whatever he is doing, he comes back on his feet, looking at his walker.
public sealed partial class AstroEscape
{
    /// <summary>The saved pilot who is still to be put back.</summary>
    AstroSave resume;

    /// <summary>World x of the pilot. While he sits in his wrecked titan's head, the x at which the head comes to rest.</summary>
    float PilotX => phase == Phase.Wait && dir == 0 && head.Lives() ? head.RestX : A.X;

    /// <summary>Returns how to save a player's pilot; its x is NaN if he sits in a machine or is in orbit.</summary>
    public static AstroSave Capture(int seat)
    {
        var (escape, parked) = (Of(seat), ParkedWalker.Of(seat));
        if (escape is { phase: Phase.Resume }) return escape.resume;
        // A walker that is on its way to the pilot (seeking) has left the place where it was parked.
        var saved = new AstroSave { walkerFace = parked?.Face ?? -1, seek = escape is { seek: true } };
        if (escape != null && parked != null && Astronaut.Of(seat) is { IsActive: true })
            (saved.walkerX, saved.x, saved.hangar) =
                (escape.seeking ? escape.Walker.X : parked.X, escape.PilotX, parked.InHangar);
        return saved;
    }

    /// <summary>Puts a saved pilot back on his feet; does nothing if his x is NaN.</summary>
    public static void Resume(World w, AstroSave s, int seat)
    {
        if (s != null && !float.IsNaN(s.walkerX) && !float.IsNaN(s.x)) New(w, seat, Phase.Resume).resume = s;
    }

    /// <summary>Puts a pilot on his feet at astroX, as if he had been saved there, with his empty walker at walkerX.</summary>
    public static void ResumeAt(World w, float walkerX, int walkerFace, float astroX, int seat, bool hangar) =>
        New(w, seat, Phase.Resume).resume = new() { walkerX = walkerX, walkerFace = walkerFace, x = astroX, hangar = hangar };

    void ResumeStep()
    {
        // The walker may have become another kind since New made the cabin.
        MakeCabin();
        seek = resume.seek;
        Park(resume.walkerX, resume.walkerFace, resume.hangar);
        A.Enter();
        Walker.Vacate(resume.walkerX, resume.walkerFace);
        // Older parties have pilots beyond a strait, whose walkers can't come for them.
        float x = resume.hangar ? resume.x : Water.Ashore(resume.x, resume.walkerX);
        Release(x, resume.walkerX < x ? -1 : 1);
        if (!resume.hangar) A.DrawInFront();
        // The open gate shows him where his walker is.
        else if (w.Hq.Alive()?.Hangar.Alive() is { } hangar) hangar.Welcome(seat);
    }
}
