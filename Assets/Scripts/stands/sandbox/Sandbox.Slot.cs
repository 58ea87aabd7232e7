namespace Tarnwel;

// Saves the open stand into the test ground's own slot, and puts it up again from there.
public sealed partial class Sandbox
{
    /// <summary>Whether the slot puts up everything on the open stand. Other stands bring some things themselves.</summary>
    bool AllFromSlot => At is Preset.Empty or Preset.Garden;

    /// <summary>Saves the open stand; returns the number of things written, or −1 if that failed.</summary>
    public int SaveSlot()
    {
        var slot = new SandboxSave.Slot { preset = At.ToString(), hero = w.HeroOnStand };
        if (slot.hero) slot.heroX = w.hero.X;
        // This also fills the slot's two lists.
        slot.stand = w.CaptureStand(slot.wallX, slot.annexX);
        if (AllFromSlot) slot.things = SandboxKit.Remember(w.Stage);
        return SandboxSave.Write(slot) ? Count(slot) : -1;
    }

    /// <summary>
    /// Puts up the stand that the slot holds; returns the number of things, or −1 if the slot is missing or can't be read.
    /// </summary>
    public int LoadSlot()
    {
        if (SandboxSave.Read() is not { } slot) return -1;
        // A name that no stand has gives the empty one.
        Show(Array.Find(PRESETS, preset => preset.ToString() == slot.preset));
        Clear();
        if (AllFromSlot) Raise(slot);
        w.ResumeStand(slot.stand, slot.wallX, slot.annexX);
        StandOf(At)?.Resumed();
        if (slot.hero && !w.HeroOnStand) w.BringHero(w.CameraX);
        Changed?.Invoke();
        return Count(slot);
    }

    /// <summary>Empties the stand, and puts up the things that ResumeStand doesn't bring back.</summary>
    void Raise(SandboxSave.Slot slot)
    {
        w.WipeStage();
        foreach (var thing in slot.things) SandboxKit.Find(thing.key)?.Put(thing.x);
    }

    static int Count(SandboxSave.Slot slot) => slot.stand is not { } all ? 0 : slot.things.Count +
        all.walls.Count + all.ore.Count + all.rocks.Count + all.turrets.Count + all.labs.Count + all.orbs.Count +
        all.robots.Count + all.shards.Count + all.enemies.Count;
}
