namespace Zelko;

/// <summary>Whether a hunter flies with the jetpack or walks.</summary>
public enum kCharMoveMode { None, Fly, Ground }

/// <summary>The direction a hunter moves in, seen from where it aims.</summary>
public enum kCharMoveDir { None, Forward, ForwardLeft, ForwardRight, Back, BackLeft, BackRight, Left, Right }

/// <summary>Whether the local hunter stands, speeds up or moves at the set speed.</summary>
public enum kCharMoveState { None, Acc, Max }
