namespace Tarnwel.Engine;

// Markers of the seven steps that run the game's code; a loop without them only pumps devices, mixes sound and draws.

/// <summary>Per-frame callbacks.</summary>
public abstract class ScriptTick;

/// <summary>Late callbacks.</summary>
public abstract class ScriptLate;

/// <summary>Fixed-step callbacks, once a frame.</summary>
public abstract class ScriptStep;

/// <summary>First starts of what was made since.</summary>
public abstract class ScriptBegin;

/// <summary>Here routines go on.</summary>
public abstract class RoutinesAfterTick;

/// <summary>A place for steps between the late callbacks and the deferred destruction; none of our waits ends here.</summary>
public abstract class RoutinesAfterLate;

/// <summary>A place for steps after the fixed-step callbacks; none of our waits ends here.</summary>
public abstract class RoutinesInStep;

// Markers of the steps that go on in every frame.

/// <summary>What was discarded during the frame goes now.</summary>
public abstract class DestroyStep;
public abstract class SoundStep;

/// <summary>All cameras in turn, then the interface.</summary>
public abstract class RenderStep;

/// <summary>Routines that waited for the end of the frame.</summary>
public abstract class FrameEndStep;
