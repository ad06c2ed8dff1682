namespace Brask;

// The numbers by which a character's animator knows its movements.

public enum IdleTypes { Idle0, Breath, HeadUp, Idle_2, Idle_3, Idle_Jiraffe_1 }
public enum WalkingTypes { Walk, RunJumping, WalkWithCart }
public enum FlyingTypes { StartJump, FlyUp, TopPeak, FlyDown }
public enum FlyFlipTypes { Bump = 1, Swallow, Grimase, Flip, Rastopyrka, Superman, Dudka, Clouds }
public enum LaughingTypes { Laugh0 }
public enum HideTypes { Hide0, Hide1, Hide2 }
public enum SadTypes { Sad0 }
public enum SittingTypes { Sit }
