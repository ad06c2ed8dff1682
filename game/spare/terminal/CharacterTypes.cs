/*
 * Two enums: FinalTypes has set numbers, ScareTypes counts from 0.
 */
namespace Brask;

public enum FinalTypes { LofaFinal = 100, KavukFinal = 200, PapaFinal = 300, PapaFinal1 = 301, MamaFinal = 400 }
public enum ScareTypes { Panic, VeryScared }
