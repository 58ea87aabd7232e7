namespace Tarnwel.Engine;

// Markers of the seven steps that run the game's code; a loop without them only pumps devices, mixes sound and draws.

public abstract class ScriptTick;
public abstract class ScriptLate;
public abstract class ScriptStep;
public abstract class ScriptBegin;
public abstract class RoutinesAfterTick;
public abstract class RoutinesAfterLate;
public abstract class RoutinesInStep;
