namespace Tarnwel.Engine;

// Markers of the seven steps for the game's scripts; two of them only keep a place. In a loop without any of the seven the game
// stands still, while devices, sound and drawing go on.

/// <summary>Calls <see cref="Component.OnFrame"/>.</summary>
public abstract class ScriptTick;

/// <summary>Calls <see cref="Component.OnLate"/>.</summary>
public abstract class ScriptLate;

/// <summary>Calls <see cref="Component.OnEarly"/>.</summary>
public abstract class ScriptEarly;

/// <summary>Calls <see cref="Component.OnBegin"/> of new components.</summary>
public abstract class ScriptBegin;

/// <summary>Continues the routines, but not those that wait for the end of the frame.</summary>
public abstract class RoutinesAfterTick;

/// <summary>A place for steps between the late callbacks and the deferred destruction; no routine continues here.</summary>
public abstract class RoutinesAfterLate;

/// <summary>A place for steps after the early callbacks; no routine continues here.</summary>
public abstract class RoutinesAfterEarly;

// Markers of the steps that run in every frame.

/// <summary>Destroys what was discarded during the frame.</summary>
public abstract class DestroyStep;
public abstract class SoundStep;

/// <summary>Draws the picture: all cameras in turn, then the interface.</summary>
public abstract class RenderStep;

/// <summary>Continues the routines that waited for the end of the frame.</summary>
public abstract class FrameEndStep;
